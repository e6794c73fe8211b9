// The fight of the tower and the tournaments: both teams strike in turns by their speed, without skills and without the
// player. AutoTurns has the rules.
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
    // The bars, and after the opening the first turn.
    void loadAll(bool withBoss, float pause);
    void setNextFighterForFight();
    virtual void startFight(const Attack& attack);

    std::optional<AutoTurns> turns;

private:
    void loadProgressbar();
    void loadAllFighterList();
};
