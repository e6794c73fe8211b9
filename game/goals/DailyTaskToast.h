// The bar that slides in at the top of the screen when a step of a daily task was counted.
#pragma once

struct DailyTaskDBData;

inline constexpr const char* dailyTaskToastName = "dailyTaskToast";  // on the HUD

void notifyDailyTaskCompleted(const DailyTaskDBData& task);  // with the new step counted
