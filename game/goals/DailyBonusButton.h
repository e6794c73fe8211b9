// The HUD's gift button, which leads to the activities. The dragon gifts have it for their seven days, then the streak.
#pragma once

#include <functional>

namespace DailyBonusButton {

// It wobbles while today's gift waits; the mark says that there is something to collect behind it.
void show(bool wobbles, bool marked, std::function<void()> pressed);
void hideBonusMenu();
void removeHudButton();  // the next `show` makes a new one

}  // namespace DailyBonusButton
