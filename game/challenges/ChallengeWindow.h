// When and to whom a challenge is offered: its days of the year, its weekdays and its levels. All by the local calendar.
#pragma once

#include <optional>

class DBChallenge;

namespace ChallengeWindow {

// Writes the remote days, dates and levels into the row. Days that count from the first start are written only once.
void applyRemoteRules(DBChallenge& row);

bool exists(const DBChallenge& row);
// 0 on the last day. Empty before and after the window, and without one.
std::optional<int> daysLeft(const DBChallenge& row);
bool isOpenToday(const DBChallenge& row);
bool isItsWeekday(const DBChallenge& row);
bool admitsLevel(const DBChallenge& row, int level);
// Its fights stay locked up to this level.
int levelGate(const DBChallenge& row);

}  // namespace ChallengeWindow
