#include "game/PanelList.h"
#include "game/app/Constants.h"
#include "game/data/Resources.h"
#include "game/ui/EditNamePanel.h"
#include "game/ui/InfoPanelTapNext.h"
#include "game/ui/ResourceShortagePopUp.h"
#include "game/ui/RewardCollectPanel.h"
#include "game/ui/RewardDoubleClaimPanel.h"
#include "game/ui/XpBarDetails.h"

PanelList uiPanels() {
    return {
        {Panel::rewardReveal, "RewardCollectPanel", PanelZ::reveal, RewardCollectPanel::create},
        {Panel::experience, "XpBarDetails", PanelZ::profile, XpBarDetails::create},
        {Panel::editName, "EditNamePanel", PanelZ::profile, EditNamePanel::create},
        {Panel::unnumbered, "RewardDoubleClaimPanel", PanelZ::popUp,
         [] {
             RewardQueue::give({.resources = "1,100", .isShownLater = true});
             return RewardDoubleClaimPanel::create(ResourceId::coins, 100);
         }},
        {Panel::unnumbered, "ResourceShortagePopUp", PanelZ::gate, ResourceShortagePopUp::create},
        {Panel::unnumbered, "InfoPanelTapNext", PanelZ::popUp,
         [] {
             return InfoPanelTapNext::create(
                 {imagesFusionPath + "fusion-info-img-1.png", imagesFusionPath + "fusion-info-img-2.png"});
         }},
    };
}
