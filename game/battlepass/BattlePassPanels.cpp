#include "game/PanelList.h"
#include "game/battlepass/RoyalPassClaim.h"
#include "game/battlepass/RoyalPassInfo.h"
#include "game/battlepass/RoyalPassLockCellInfo.h"
#include "game/battlepass/RoyalPassMainPanel.h"
#include "game/battlepass/RoyalPassUnlock.h"

PanelList battlePassPanels() {
    return {
        {Panel::unnumbered, "RoyalPassMainPanel", PanelZ::popUp, RoyalPassMainPanel::create},
        {Panel::unnumbered, "RoyalPassUnlock", PanelZ::popUp, RoyalPassUnlock::create},
        {Panel::unnumbered, "RoyalPassInfo", PanelZ::popUp, RoyalPassInfo::create},
        {Panel::unnumbered, "RoyalPassClaim", PanelZ::popUp,
         [] { return RoyalPassClaim::create(0, PassTrack::free); }},
        {Panel::unnumbered, "RoyalPassLockCellInfo", PanelZ::popUp,
         [] { return RoyalPassLockCellInfo::create({PassReward::coins, 25000}, PassTrack::premium); }},
    };
}
