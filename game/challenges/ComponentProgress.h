// The rules of a challenge of tokens, without a screen: which stage is worked on, buying its tokens, and taking its dragon.
#pragma once

#include <vector>

class Challenge;
class DBChallengeComponent;
class DBChallengeUnit;

class ComponentProgress {
public:
    explicit ComponentProgress(Challenge& of) : challenge(of) {}

    // Hands in the tokens that the player holds, stage by stage. Gives the first stage that still lacks some; -1 when none.
    int loadComponentIndex();
    // The same for one stage. True when that finishes it.
    static bool handIn(DBChallengeComponent& stage, const std::vector<DBChallengeUnit*>& units);
    float percentage(const DBChallengeComponent& current) const;

    // One token for the unit on this card: free when its wait is over, else for gems. Hand it in afterwards.
    bool buyToken(const DBChallengeUnit& unit, int card);

    // A finished stage gives its dragon for nothing, an open one for the dragon's price. As an egg that a tap on the
    // nursery takes; when all nurseries are full, through the reward reveal. False when it was refused.
    bool createBuyComponent(int component);

private:
    void updateChallengeStatus(int component);

    Challenge& challenge;
};
