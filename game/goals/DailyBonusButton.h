// The HUD's gift button, which opens the activities. Used by the welcome gifts during their seven days, then
// by the streak.
#pragma once

#include <functional>

namespace DailyBonusButton {

// `wobbles`: today's gift hasn't been collected; `marked`: another activity has something to collect, or one
// is advertised.
void show(bool wobbles, bool marked, std::function<void()> pressed);
void hideBonusMenu();
void removeHudButton();  // the next `show` creates a new one

}  // namespace DailyBonusButton
