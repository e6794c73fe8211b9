#include "game/PanelList.h"
#include "game/data/Resources.h"
#include "game/goals/DailyBonusNodePanel.h"
#include "game/goals/DailyBonusPanel.h"
#include "game/goals/DailyBonusProductPanel.h"
#include "game/goals/DailyBonusRewardPanel.h"
#include "game/goals/DailyTaskPanel.h"
#include "game/goals/GoalList.h"
#include "game/goals/InAppMessagingPopup.h"
#include "game/goals/ShowGoal.h"
#include "game/goals/SpeakerPanel.h"
#include "game/goals/Summon.h"
#include "game/ui/RewardQueue.h"

PanelList goalsPanels() {
    return {
        {Panel::summon, "Summon", PanelZ::hub, Summon::create},
        {Panel::dailyCalendar, "DailyBonusPanel", PanelZ::hub, DailyBonusPanel::create},
        {Panel::dailyTasks, "DailyTaskPanel", PanelZ::popUp, DailyTaskPanel::create},
        {Panel::unnumbered, "InAppMessagingPopup", PanelZ::popUp, InAppMessagingPopup::create},
        {Panel::unnumbered, "GoalList", PanelZ::reveal, GoalList::create},
        {Panel::unnumbered, "SpeakerPanel", PanelZ::hub,
         [] { return SpeakerPanel::create("Every dragon needs a home."); }},
        {Panel::unnumbered, "ShowGoal", PanelZ::overHub, [] { return ShowGoal::create(1); }},
        {Panel::unnumbered, "DailyBonusNodePanel", DailyGiftPanel::hudZ, DailyBonusNodePanel::create},
        {Panel::unnumbered, "DailyBonusProductPanel", DailyGiftPanel::hudZ, DailyBonusProductPanel::create},
        {Panel::unnumbered, "DailyBonusRewardPanel", PanelZ::reveal,
         [] {
             RewardQueue::give({.resources = "3,30", .isShownLater = true});
             return DailyBonusRewardPanel::create(ResourceId::bucks, 30);
         }},
    };
}
