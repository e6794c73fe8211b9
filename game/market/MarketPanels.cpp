#include "game/PanelList.h"
#include "game/market/FoodPanel.h"
#include "game/market/MarketPanel.h"

namespace {

template <int tab>
Node* market() {
    return MarketPanel::open(tab);
}

}  // namespace

PanelList marketPanels() {
    return {
        {Panel::dragon, "ProductUpdate", PanelZ::popUp, {}},
        {Panel::collection, "MyCollection", PanelZ::hub, {}},
        {Panel::fusion, "FusionPanel", PanelZ::hub, {}},
        {Panel::dragonMarket, "BuyProduct", PanelZ::hub, market<Panel::dragonMarket>},
        {Panel::habitatMarket, "BuyProductLand", PanelZ::hub, market<Panel::habitatMarket>},
        {Panel::buildingMarket, "BusinessPanel", PanelZ::hub, market<Panel::buildingMarket>},
        {Panel::crops, "FoodPanel", PanelZ::overHub, FoodPanel::create},
        {Panel::crossBreed, "CrossBreedPanel", PanelZ::overHub, {}},
        {Panel::resourceMarket, "InAppPanelMarket", PanelZ::hub, market<Panel::resourceMarket>},
        {Panel::hatchResult, "HatchFinishPanel", PanelZ::popUp, {}},
        {Panel::dragonBook, "MyBook", PanelZ::popUp, {}},
        {Panel::dragonMarketPopUp, "BuyProductPopUp", PanelZ::popUp, {}},
    };
}
