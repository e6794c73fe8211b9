#include "game/PanelList.h"

PanelList goalsPanels() {
    return {
        {Panel::summon, "Summon", PanelZ::hub, {}},
        {Panel::dailyCalendar, "DailyBonusPanel", PanelZ::hub, {}},
        {Panel::dailyTasks, "DailyTaskPanel", PanelZ::popUp, {}},
    };
}
