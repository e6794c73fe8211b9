// A day's page in the panel of the daily event: its tasks or why it is locked, the day's reward and the time
// left. Shows the data at the time of creation and only reports taps.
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

inline constexpr float width = 690, minHeight = 820;  // rows grow with the height
DesignCanvas* create(const DailyDBData& day, const Actions& actions, float height);
// Shown between two events.
DesignCanvas* createWaiting(int until, std::function<void()> whenOver, float height);

std::string iconOfTask(const DailyTaskDBData& task);
std::string iconOfDay(int dayId);

// Names of the page's nodes at which rewards are shown.
std::string nameOfTaskReward(int taskId);
inline constexpr const char* dayRewardName = "day-reward";

}  // namespace DailyTaskPage
