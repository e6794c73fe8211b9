// The manual fight: one dragon of each team stands on the field, and the player chooses every attack of his own. He may
// bring in another during his turn; a fallen one is replaced by the first that lives.
#pragma once

#include "game/battle/TurnFight.h"

class SkillMenu;

class FightDragon : public TurnFight {
public:
    static FightDragon* create() { return make<FightDragon>(); }
    FightDragon() : TurnFight(FightKind::manual) {}
    bool init() override;

    bool playerCanAct = false;

protected:
    void loadComentry(const std::string& text) override;

private:
    // One team's part of the field.
    struct Corner {
        const FighterObjects::List& team;
        int index = 0;
        WeakPtr<Node> bench = nullptr;

        FighterObjects& current() const { return *team[index]; }
    };

    void loadAllFighter();
    void startFight();
    void openPlayersTurn();
    void ownedFight(const DBSkillInfo* skill);
    void opponentFight();
    // `skill` is null for a plain hit.
    void attack(FighterObjects& attacker, FighterObjects& target, const DBSkillInfo* skill, Step whenOver);
    void playSkill(FighterObjects& attacker, FighterObjects& target, const DBSkillInfo& skill, Step land,
                   Step whenOver);
    // False when the team has nobody left, which ends the fight.
    bool selectNextFighter(Corner& corner);
    void changeFighter(Corner& corner, int index);
    void changeOwnedFighter(int index);
    void loadFighterBottomAnimation(const FighterObjects& fighter);
    void hideComentry();

    Corner owned{ownedFighters}, opponents{opponentFighters};
    WeakPtr<SkillMenu> skillMenu;
    WeakPtr<Node> fighterMarker;
    int playersTurns = 0;
};
