#include "game/PanelList.h"
#include "game/data/IslandRecords.h"
#include "game/market/BuyProductPopUp.h"
#include "game/market/CreationSlot.h"
#include "game/market/CrossBreedAlert.h"
#include "game/market/CrossBreedPanel.h"
#include "game/market/FoodPanel.h"
#include "game/market/FusionPanel.h"
#include "game/market/FusionTutorial.h"
#include "game/market/HatchFinishPanel.h"
#include "game/market/MarketPanel.h"
#include "game/market/MyBook.h"
#include "game/market/MyCollection.h"
#include "game/market/ProductEvolve.h"
#include "game/market/ProductPurchase.h"
#include "game/market/ProductPurchasePanel.h"
#include "game/market/ProductUpdate.h"
#include "game/market/TodaysOfferPanel.h"

namespace {

constexpr int exampleKind = 2801;

template <int tab>
Node* market() {
    return MarketPanel::open(tab);
}

// Callers normally create these panels for a certain dragon; opened from this list, they show the first one.
template <class DragonPanel>
Node* ofFirstDragon() {
    const auto& dragons = IslandRecords::activeProducts;
    return dragons.empty() ? nullptr : DragonPanel::create(dragons.front());
}

}  // namespace

PanelList marketPanels() {
    return {
        {Panel::dragon, "ProductUpdate", PanelZ::popUp, ofFirstDragon<ProductUpdate>},
        {Panel::collection, "MyCollection", PanelZ::hub, MyCollection::create},
        {Panel::fusion, "FusionPanel", PanelZ::hub, FusionPanel::create},
        {Panel::dragonMarket, "BuyProduct", PanelZ::hub, market<Panel::dragonMarket>},
        {Panel::habitatMarket, "BuyProductLand", PanelZ::hub, market<Panel::habitatMarket>},
        {Panel::buildingMarket, "BusinessPanel", PanelZ::hub, market<Panel::buildingMarket>},
        {Panel::crops, "FoodPanel", PanelZ::overHub, FoodPanel::create},
        {Panel::crossBreed, "CrossBreedPanel", PanelZ::overHub, CrossBreedPanel::create},
        {Panel::resourceMarket, "InAppPanelMarket", PanelZ::hub, market<Panel::resourceMarket>},
        {Panel::hatchResult, "HatchFinishPanel", PanelZ::popUp, ofFirstDragon<HatchFinishPanel>},
        {Panel::dragonBook, "MyBook", PanelZ::popUp, MyBook::create},
        {Panel::dragonMarketPopUp, "BuyProductPopUp", PanelZ::popUp, BuyProductPopUp::create},
        {Panel::unnumbered, "TodaysOfferPanel", PanelZ::hub, TodaysOfferPanel::create},
        {Panel::unnumbered, "CrossBreedAlert", PanelZ::reveal, ofFirstDragon<CrossBreedAlert>},
        {Panel::unnumbered, "FusionTutorial", PanelZ::reveal, [] { return FusionTutorial::create(0); }},
        {Panel::unnumbered, "CreationSlot", PanelZ::popUp,
         [] { return CreationSlot::create({.count = 2}, 0); }},
        {Panel::unnumbered, "ProductEvolve", PanelZ::popUp, ofFirstDragon<ProductEvolve>},
        {Panel::unnumbered, "ProductPurchasePanel", PanelZ::popUp,
         [] { return ProductPurchasePanel::createWithProductId(exampleKind, nullptr); }},
        {Panel::unnumbered, "ProductPurchase", PanelZ::popUp,
         [] { return ProductPurchase::createWithProductId(exampleKind, nullptr); }},
    };
}
