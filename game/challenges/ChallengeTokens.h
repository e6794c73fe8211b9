// The tokens of challenges, which are resources: earned by activities up to a limit, and sometimes free.
#pragma once

#include <string>

namespace ChallengeTokens {

// Gives one token. False when the limit for this period is reached, or there is no such resource.
bool earn(int token);

// Each card of a challenge offers a free token from time to time; cards further to the right take longer.
bool isFree(int challengeId, int card);
int secondsUntilFree(int challengeId, int card);
bool wasJustTaken(int challengeId, int card);  // whether the free token was taken a moment ago
void restartWait(int challengeId, int card);
std::string timeFormatter(int seconds);  // "free in 59:59", translated

}  // namespace ChallengeTokens
