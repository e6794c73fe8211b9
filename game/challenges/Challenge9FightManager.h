// The fight of a challenge that is being prepared or fought: which one it is, who may join, its opponents and its reward.
// Also counts the fights that the player has won in each challenge.
#pragma once

#include <string>
#include <vector>

#include "game/challenges/FightRequirement.h"
#include "game/data/ResourceList.h"

class Challenge;
class DBChallengeComponent;

class Challenge9FightManager {
public:
    static Challenge9FightManager* sharedManager();

    // Selects the fight, sends home who may not join, and opens the team choice.
    void startChallenge9Fight(int challengeIndex, int componentIndex);
    // Without a selection, the first challenge of the list. Null when there is none.
    Challenge* getSelectedFightChallenge() const;
    DBChallengeComponent* selectedComponent() const;
    int getSelectedChallengeId() const;

    std::vector<FightRequirement> selectedRequirements() const;
    bool isFighterAddPossiable(const ProductData& dragon) const;

    void loadBattleData();  // makes the opponents and records the battle in the application
    ResourceList getResourcesRewardAmount() const;
    static std::vector<int> kindsOf(const DBChallengeComponent& fight);  // those that the game knows

    int getChallengeCompleteComponentWithChallengeId(int challengeId) const;
    void setChallengeCompleteComponent(int count, int challengeId);

private:
    void createFightDetails(const DBChallengeComponent& fight);

    int selectedChallengeIndex = -1, selectedComponentIndex = 0;
};
