// The fight of the first campaign and, in variant B of the game, the challenges: like FightDragon_Auto, but
// every dragon charges a skill that depends on its rarity. During a skill the stage darkens except for the
// dragons involved.
#pragma once

#include "game/battle/FightDragon_Auto.h"

class FightDragon_Auto_2 : public FightDragon_Auto {
public:
    static FightDragon_Auto_2* create() { return make<FightDragon_Auto_2>(); }
    FightDragon_Auto_2() : FightDragon_Auto(FightKind::withSkills) {}
    bool init() override;

    // Returns the id of a random skill effect of the fighter's kind; 0 when the kind has none.
    static int findSkillIdForFighter(const Fighter& fighter);

protected:
    void startFight(const Attack& attack) override;

private:
    void loadInitials();  // plays the "versus" intro
    void jumpIn(FighterObjects& fighter, float wait);
    void loadSkillAttack(const Attack& attack);
    void shootBolts(const Attack& attack);
    void strikeWithSkill(const Attack& attack);
    void finishSkillAttack(const Attack& attack);
    void openSpotlight(const Attack& attack);
    void closeSpotlight(const Attack& attack);
    // Draws the fighters involved above the darkened stage.
    void setRaised(const Attack& attack, bool raised);
    void showBlows(const Attack& attack);

    WeakPtr<ColorLayer> dimLayer;
};
