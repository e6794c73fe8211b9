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

    // Only during the player's turn. From the bench it costs him nothing.
    void changeOwnedFighter(int index, bool costsTurn);

protected:
    void loadComentry(const std::string& text) override;
    void hideComentry() override;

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
    void loadFighterBottomAnimation(const FighterObjects& fighter);

    Corner owned{ownedFighters}, opponents{opponentFighters};
    WeakPtr<SkillMenu> skillMenu;
    WeakPtr<Node> fighterMarker;
    bool playerCanAct = false;
    int playersTurns = 0;
};
