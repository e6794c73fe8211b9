// The fight challenge that the player has chosen, not built yet.
#pragma once

#include <string>

#include "game/pending/Challenges.h"

struct DBChallengeComponent {
    int component_order = 0;
    std::string c4;  // the damage that the boss has taken, as it is shown
    void updateDatabase() {}
};

class Challenge9FightManager {
public:
    static Challenge9FightManager* sharedManager() {
        static Challenge9FightManager manager;
        return &manager;
    }
    ChallengeData* getSelectedFightChallenge() const { return nullptr; }
    DBChallengeComponent* selectedComponent() const { return nullptr; }
    std::string getResourcesRewardAmount() const { return ""; }
    void loadBattleData() {}
};
