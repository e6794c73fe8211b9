// The selected fight of a challenge: its number, who may take part, its opponents and its reward. Also counts
// the player's victories in each challenge.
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

    // Selects the fight, removes dragons that may not take part from the team, and opens the team choice.
    void startChallenge9Fight(int challengeIndex, int componentIndex);
    // Returns the first challenge in the list if none is selected; null when the list is empty.
    Challenge* getSelectedFightChallenge() const;
    DBChallengeComponent* selectedComponent() const;
    int getSelectedChallengeId() const;

    std::vector<FightRequirement> selectedRequirements() const;
    bool isFighterAddPossiable(const ProductData& dragon) const;

    void loadBattleData();  // creates the opponents and stores the battle in the application
    ResourceList getResourcesRewardAmount() const;
    static std::vector<int> kindsOf(const DBChallengeComponent& fight);  // only existing kinds

    // The number of fights that the player has won in a challenge.
    int getChallengeCompleteComponentWithChallengeId(int challengeId) const;
    void setChallengeCompleteComponent(int count, int challengeId);

private:
    void createFightDetails(const DBChallengeComponent& fight);

    int selectedChallengeIndex = -1, selectedComponentIndex = 0;
};
