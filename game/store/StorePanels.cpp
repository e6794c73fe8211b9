#include "game/PanelList.h"
#include "game/ads/AdHelpers.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/TagManager.h"
#include "game/store/AdViewPanel.h"
#include "game/store/FirstPurchasePopUp.h"
#include "game/store/InAppEvent.h"
#include "game/store/InAppEventPanel.h"
#include "game/store/InAppLandPopUp.h"
#include "game/store/InAppPanel.h"
#include "game/store/InAppUSDInfo.h"
#include "game/store/InAppUnit.h"
#include "game/store/PackChestOffer.h"
#include "game/store/PackChestSinglePanel.h"
#include "game/store/PiggyBankPanel.h"
#include "game/store/PiggyBankRewardClaimPanel.h"
#include "game/store/RewardCollectPanel.h"
#include "game/store/SpecialInAppOffer.h"
#include "game/store/VIPBenefitsPopUp.h"
#include "game/store/VIPInfoPanel.h"
#include "game/store/VIPPointsShowPanel.h"
#include "game/ui/RewardQueue.h"

namespace {

InAppUnit* exampleUnit() {
    return InAppUnit::createInAppUnitNormal("pack2");
}

// Returns null while the store is closed.
template <class Offer>
Node* ifStoreOpen() {
    return TagManager::isStoreOpen() ? Offer::create() : nullptr;
}

// For players who lack something: while the store is closed, offers gems for a video instead.
template <class Shop>
Node* shopOrVideo() {
    if (!TagManager::isStoreOpen()) loadStorePanel(Panel::freeGems);
    return ifStoreOpen<Shop>();
}

Node* firstTimedOffer() {
    InAppEvent::restoreTankInAppEvent();
    return InAppEventPanel::create(0);
}

// Clears earlier requests, so that their callbacks aren't called for this video.
Node* createFreeGems() {
    RewardedVideo::prepareFreeGems();
    AdViewPanel* panel = AdViewPanel::create();
    AdHelpers::showInFront(panel, PanelZ::video);
    return panel;
}

Node* createFreeGemsWithStore() {
    AdViewPanel* panel = AdViewPanel::create();
    panel->addBuyButton();
    return panel;
}

}  // namespace

PanelList storePanels() {
    return {
        {Panel::rewardReveal, "RewardCollectPanel", PanelZ::reveal, RewardCollectPanel::create},
        {Panel::freeGems, "AdViewPanel", PanelZ::video, createFreeGems},
        {Panel::unnumbered, "AdViewPanelWithStore", PanelZ::video, createFreeGemsWithStore},
        {Panel::gemStore, "InAppPanel", PanelZ::popUp, shopOrVideo<InAppPanel>},
        {Panel::profile, "VIPInfoPanel", PanelZ::popUp, VIPInfoPanel::create},
        {Panel::vipPoints, "VIPPointsShowPanel", PanelZ::reveal, VIPPointsShowPanel::create},
        {Panel::firstPurchase, "FirstPurchasePopUp", PanelZ::popUp, ifStoreOpen<FirstPurchasePopUp>},
        {Panel::packChestOffer, "PackChestOffer", PanelZ::popUp, shopOrVideo<PackChestOffer>},
        {Panel::specialOffer, "SpecialInAppOffer", PanelZ::popUp, ifStoreOpen<SpecialInAppOffer>},
        {Panel::unnumbered, "InAppUSDInfo", InAppUSDInfo::hudZ,
         [] { return InAppUSDInfo::create(exampleUnit(), InAppUSDInfo::Opener::market); }},
        {Panel::unnumbered, "InAppLandPopUp", InAppUSDInfo::hudZ,
         [] { return InAppLandPopUp::create(exampleUnit(), "Sunday"); }},
        {Panel::unnumbered, "InAppEventPanel", InAppUSDInfo::hudZ, firstTimedOffer},
        {Panel::unnumbered, "PackChestSinglePanel", PanelZ::popUp, PackChestSinglePanel::create},
        {Panel::unnumbered, "VIPBenefitsPopUp", PanelZ::popUp, [] { return VIPBenefitsPopUp::create(); }},
        {Panel::unnumbered, "PiggyBankPanel", PanelZ::popUp, PiggyBankPanel::create},
        {Panel::unnumbered, "PiggyBankTutorial", PanelZ::popUp, PiggyBankTutorial::create},
        {Panel::unnumbered, "PiggyBankRewardClaimPanel", PanelZ::popUp,
         [] {
             RewardQueue::give({.resources = "3,50", .isShownLater = true});
             return PiggyBankRewardClaimPanel::create(50);
         }},
    };
}
