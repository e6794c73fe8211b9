// The message that slides in at the top of the screen when a step of a daily task was counted.
#pragma once

struct DailyTaskDBData;

inline constexpr const char* dailyTaskToastName = "dailyTaskToast";  // child of the HUD

void notifyDailyTaskCompleted(const DailyTaskDBData& task);  // `task` already includes the new step
