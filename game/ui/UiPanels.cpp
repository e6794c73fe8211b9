#include "game/PanelList.h"
#include "game/app/Constants.h"
#include "game/ui/EditNamePanel.h"
#include "game/ui/InfoPanelTapNext.h"
#include "game/ui/ResourceShortagePopUp.h"
#include "game/ui/XpBarDetails.h"

PanelList uiPanels() {
    return {
        {Panel::experience, "XpBarDetails", PanelZ::profile, XpBarDetails::create},
        {Panel::editName, "EditNamePanel", PanelZ::profile, EditNamePanel::create},
        {Panel::unnumbered, "ResourceShortagePopUp", PanelZ::overEverything, ResourceShortagePopUp::create},
        {Panel::unnumbered, "InfoPanelTapNext", PanelZ::popUp,
         [] {
             return InfoPanelTapNext::create(
                 {imagesFusionPath + "fusion-info-img-1.png", imagesFusionPath + "fusion-info-img-2.png"});
         }},
    };
}
