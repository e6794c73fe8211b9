#include "game/PanelList.h"
#include "game/ads/RWINTAdsPanel.h"
#include "game/ui/ResumeAdPanel.h"

PanelList adsPanels() {
    return {
        {Panel::unnumbered, "RWINTAdsPanel", PanelZ::video,
         [] { return RWINTAdsPanel::create(nullptr, "Watch a video for more rewards."); }},
        {Panel::unnumbered, "ResumeAdPanel", PanelZ::overEverything,
         [] { return ResumeAdPanel::create(nullptr); }},
    };
}
