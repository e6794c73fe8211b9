#include "game/PanelList.h"
#include "game/ads/AdSteps.h"
#include "game/ads/AdViewPanel.h"
#include "game/ads/AdsIslandPopUp.h"
#include "game/ads/RWINTAdsPanel.h"
#include "game/ads/RewardedVideo.h"
#include "game/ui/ResumeAdPanel.h"

namespace {

// Whoever asked for a video earlier must not hear of this one.
Node* createFreeGems() {
    RewardedVideo::prepareFreeGems();
    AdViewPanel* panel = AdViewPanel::create();
    AdSteps::showInFront(panel, PanelZ::video);
    return panel;
}

Node* createFreeGemsWithStore() {
    AdViewPanel* panel = AdViewPanel::create();
    panel->addBuyButton();
    return panel;
}

}  // namespace

PanelList adsPanels() {
    return {
        {Panel::freeGems, "AdViewPanel", PanelZ::video, createFreeGems},
        {Panel::unnumbered, "AdViewPanelWithStore", PanelZ::video, createFreeGemsWithStore},
        {Panel::unnumbered, "AdsIslandPopUp", PanelZ::video,
         [] { return AdsIslandPopUp::create(AdsIslandPopUp::jump); }},
        {Panel::unnumbered, "AdsIslandPopUpSpin", PanelZ::video,
         [] { return AdsIslandPopUp::create(AdsIslandPopUp::spin); }},
        {Panel::unnumbered, "RWINTAdsPanel", PanelZ::video,
         [] { return RWINTAdsPanel::create(nullptr, "Watch a video for more rewards."); }},
        {Panel::unnumbered, "ResumeAdPanel", PanelZ::gate, [] { return ResumeAdPanel::create(nullptr); }},
    };
}
