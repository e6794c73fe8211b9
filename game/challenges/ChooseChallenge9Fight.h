// "BATTLE": today's fight challenges. Each has a banner that starts its next fight, and a summon button.
#pragma once

#include <vector>

#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class Challenge;

class ChooseChallenge9Fight : public StorePanel {
public:
    static ChooseChallenge9Fight* create() { return make<ChooseChallenge9Fight>(); }
    bool init() override;

private:
    void loadTableView();
    void loadRow(DesignCanvas& row, Challenge& challenge);
    void loadButtons(DesignCanvas& row, Challenge& challenge);
    void fightButtonCallBack(Challenge& challenge);
    void summonButtonCallBack(Challenge& challenge);
    void loadPlayerProfileName(float);  // asks for the player's name if it is due

    std::vector<WeakPtr<Challenge>> fightChallenges;
};
