// The availability of a challenge: its dates and weekdays in the local calendar, and the player levels.
#pragma once

#include <optional>

class DBChallenge;

namespace ChallengeWindow {

// Writes the remote dates and levels into the row. Dates that depend on the player's first start are written
// only once.
void applyRemoteRules(DBChallenge& row);

bool hasDates(const DBChallenge& row);
// Days left in the challenge's period; 0 on the last day. Empty outside the period and without dates.
std::optional<int> daysLeft(const DBChallenge& row);
// Seconds until the midnight that ends the last day; 0 outside the period, -1 without dates.
int secondsLeft(const DBChallenge& row);
bool isOpenToday(const DBChallenge& row);
bool isItsWeekday(const DBChallenge& row);
bool admitsLevel(const DBChallenge& row, int level);
// The challenge's fights are locked up to and including this player level.
int levelGate(const DBChallenge& row);

}  // namespace ChallengeWindow
