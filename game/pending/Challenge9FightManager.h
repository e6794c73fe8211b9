// The fight challenge that the player has chosen, not built yet.
#pragma once

#include <string>

#include "game/pending/Challenges.h"

class ProductData;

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
    int getSelectedChallengeId() const { return 0; }
    std::string selectedRequirements() const { return "0"; }  // of the challenge's row: "1-3;3-2"
    bool isFighterAddPossiable(const ProductData*) const { return true; }
    int getChallengeCompleteComponentWithChallengeId(int /*id*/) const { return 0; }
    void setChallengeCompleteComponent(int /*count*/, int /*id*/) {}
};
