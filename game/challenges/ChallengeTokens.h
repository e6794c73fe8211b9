// The tokens of challenges, which are resources: earned by everyday activities up to a cap, and free now and then.
#pragma once

#include <string>

namespace ChallengeTokens {

// Pays one. False when the period's cap is reached, or there is no such resource.
bool earn(int token);

// A free token waits on each card of a challenge; the further right the card, the longer it takes.
bool isFree(int challengeId, int card);
int secondsUntilFree(int challengeId, int card);
void restartWait(int challengeId, int card);
std::string timeFormatter(int seconds);  // "free in 59:59", in the player's language

}  // namespace ChallengeTokens
