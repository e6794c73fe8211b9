// The fight of the tower, the tournaments and, in variant A of the game, the challenges: the dragons attack
// in turns, ordered by speed, without skills and without input. The rules are in AutoTurns.
#pragma once

#include <optional>

#include "game/battle/TurnFight.h"

class FightDragon_Auto : public TurnFight {
public:
    static FightDragon_Auto* create() { return make<FightDragon_Auto>(); }
    explicit FightDragon_Auto(FightKind kind = FightKind::automatic) : TurnFight(kind) {}
    bool init() override;

protected:
    void loadAllFighter();
    // Adds the bars and, after the opening, starts the first turn.
    void loadAll(bool withBoss, float pause);
    void setNextFighterForFight();
    virtual void startFight(const Attack& attack);

    std::optional<AutoTurns> turns;

private:
    void loadProgressbar();
    void loadAllFighterList();
};
