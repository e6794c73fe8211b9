#include "game/PanelList.h"
#include "game/store/PiggyBankPanel.h"
#include "game/store/PiggyBankRewardClaimPanel.h"
#include "game/store/VIPBenefitsPopUp.h"
#include "game/store/VIPInfoPanel.h"
#include "game/store/VIPPointsShowPanel.h"

PanelList storePanels() {
    return {
        {Panel::gemStore, "InAppPanel", PanelZ::popUp, {}},
        {Panel::profile, "VIPInfoPanel", PanelZ::popUp, VIPInfoPanel::create},
        {Panel::vipPoints, "VIPPointsShowPanel", PanelZ::reveal, VIPPointsShowPanel::create},
        {Panel::firstPurchase, "FirstPurchasePopUp", PanelZ::popUp, {}},
        {Panel::packChestOffer, "PackChestOffer", PanelZ::popUp, {}},
        {Panel::specialOffer, "SpecialInAppOffer", PanelZ::popUp, {}},
        {Panel::unnumbered, "VIPBenefitsPopUp", PanelZ::popUp, [] { return VIPBenefitsPopUp::create(); }},
        {Panel::unnumbered, "PiggyBankPanel", PanelZ::popUp, PiggyBankPanel::create},
        {Panel::unnumbered, "PiggyBankTutorial", PanelZ::popUp, PiggyBankTutorial::create},
        {Panel::unnumbered, "PiggyBankRewardClaimPanel", PanelZ::popUp,
         [] { return PiggyBankRewardClaimPanel::create(50); }},
    };
}
