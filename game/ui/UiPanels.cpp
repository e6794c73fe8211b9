#include "game/PanelList.h"
#include "game/ui/RewardCollectPanel.h"

PanelList uiPanels() {
    return {
        {Panel::rewardReveal, "RewardCollectPanel", PanelZ::reveal, RewardCollectPanel::create},
        {Panel::experience, "XpBarDetails", PanelZ::profile, {}},
        {Panel::editName, "EditNamePanel", PanelZ::profile, {}},
    };
}
