// The manual fight: one dragon of each team is on the field, and the player chooses each attack. During his
// turn he may swap in another dragon; a defeated one is replaced by the first living one.
#pragma once

#include "game/battle/TurnFight.h"

class SkillMenu;

class FightDragon : public TurnFight {
public:
    static FightDragon* create() { return make<FightDragon>(); }
    FightDragon() : TurnFight(FightKind::manual) {}
    bool init() override;

    // Works only during the player's turn. `costsTurn` is currently always false, because swaps are free.
    void changeOwnedFighter(int index, bool costsTurn);

protected:
    void loadComentry(const std::string& text) override;
    void hideComentry() override;

private:
    // One team's side of the field.
    struct Corner {
        const FighterObjects::List& team;
        int index = 0;
        WeakPtr<Node> bench = nullptr;

        FighterObjects& current() const { return *team[index]; }
    };

    void loadAllFighter();
    void startFight();
    void startPlayersTurn();
    void ownedFight(const DBSkillInfo* skill);
    void opponentFight();
    // `skill` is null for a plain hit.
    void attack(FighterObjects& attacker, FighterObjects& target, const DBSkillInfo* skill,
                Step whenFinished);
    void playSkill(FighterObjects& attacker, FighterObjects& target, const DBSkillInfo& skill,
                   Step dealDamage, Step whenFinished);
    // Replaces the dragon on the field if it is defeated. If the whole team is defeated, ends the fight and
    // returns false.
    bool selectNextFighter(Corner& corner);
    void changeFighter(Corner& corner, int index);
    // Marks the dragon whose turn it is.
    void loadFighterBottomAnimation(const FighterObjects& fighter);

    Corner owned{ownedFighters}, opponents{opponentFighters};
    WeakPtr<SkillMenu> skillMenu;
    WeakPtr<Node> fighterMarker;
    bool playerCanAct = false;
    int playersTurns = 0;
};
