#include "game/PanelList.h"

PanelList storePanels() {
    return {
        {Panel::gemStore, "InAppPanel", PanelZ::popUp, {}},
        {Panel::profile, "VIPInfoPanel", PanelZ::popUp, {}},
        {Panel::vipPoints, "VIPPointsShowPanel", PanelZ::reveal, {}},
        {Panel::firstPurchase, "FirstPurchasePopUp", PanelZ::popUp, {}},
        {Panel::packChestOffer, "PackChestOffer", PanelZ::popUp, {}},
        {Panel::specialOffer, "SpecialInAppOffer", PanelZ::popUp, {}},
    };
}
