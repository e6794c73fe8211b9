// When and to whom a challenge is available: its dates, weekdays and levels, in the local calendar.
#pragma once

#include <optional>

class DBChallenge;

namespace ChallengeWindow {

// Writes the remote dates and levels into the row; dates relative to the player's first start only once.
void applyRemoteRules(DBChallenge& row);

bool exists(const DBChallenge& row);
// 0 on the last day. Empty outside the period and for challenges without one.
std::optional<int> daysLeft(const DBChallenge& row);
bool isOpenToday(const DBChallenge& row);
bool isItsWeekday(const DBChallenge& row);
bool admitsLevel(const DBChallenge& row, int level);
// Its fights are locked up to this player level.
int levelGate(const DBChallenge& row);

}  // namespace ChallengeWindow
