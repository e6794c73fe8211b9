// The rules of a token challenge, without display: the current stage, buying tokens, claiming dragons.
#pragma once

#include <vector>

class Challenge;
class DBChallengeComponent;
class DBChallengeUnit;

class ComponentProgress {
public:
    explicit ComponentProgress(Challenge& of) : challenge(of) {}

    // Spends the player's tokens on the stages in order. Returns the first incomplete stage's index, or -1.
    int loadComponentIndex();
    // Spends the player's tokens on one stage. Returns whether that completes the stage.
    static bool handIn(DBChallengeComponent& stage, const std::vector<DBChallengeUnit*>& units);
    // Whether the next dragon can be claimed for free, now or after loadComponentIndex. Spends no tokens.
    bool hasDragonToClaim() const;
    float percentage(const DBChallengeComponent& current) const;

    // Gets one token of the kind that `unit` needs: free if the waiting time of its card is over, else for
    // gems. `card` is that card's index. Call loadComponentIndex afterwards, which spends the tokens.
    bool buyToken(const DBChallengeUnit& unit, int card);

    // Claims a stage's dragon: free for a completed stage, else for its price. The player places it as an
    // egg; if all nurseries are full, he gets it through the reward reveal. False when it was refused.
    bool createBuyComponent(int component);

private:
    void updateChallengeStatus(int component);

    Challenge& challenge;
};
