#include "game/PanelList.h"
#include "game/app/InAppMessagingPopup.h"
#include "game/ui/RewardCollectPanel.h"

PanelList uiPanels() {
    return {
        {Panel::rewardReveal, "RewardCollectPanel", PanelZ::reveal, RewardCollectPanel::create},
        {Panel::unnumbered, "InAppMessagingPopup", PanelZ::popUp, InAppMessagingPopup::create},
        {Panel::experience, "XpBarDetails", PanelZ::profile, {}},
        {Panel::editName, "EditNamePanel", PanelZ::profile, {}},
    };
}
