// One day of the daily event as its panel shows it: the tasks or what locks them, the day's reward, the time left.
// It shows the save as it was when the page was made, and only tells of taps.
#pragma once

#include <functional>
#include <string>

#include "game/ui/DesignCanvas.h"

struct DailyDBData;
struct DailyTaskDBData;

namespace DailyTaskPage {

struct Actions {
    std::function<void(const DailyTaskDBData&)> play, skip, claim;
    std::function<void(int dayId)> claimDay;
    std::function<void()> dayOpened, eventEnded;
};

inline constexpr float width = 690, leastHeight = 820;  // its rows grow with the height
DesignCanvas* create(const DailyDBData& day, const Actions& actions, float height);
// Instead of a day while the next event is awaited.
DesignCanvas* createWaiting(int until, std::function<void()> over, float height);

std::string iconOfTask(const DailyTaskDBData& task);
std::string iconOfDay(int dayId);

// The names of the page's children that stand where a reward is shown.
std::string nameOfTaskReward(int taskId);
inline constexpr const char* dayRewardName = "day-reward";

}  // namespace DailyTaskPage
