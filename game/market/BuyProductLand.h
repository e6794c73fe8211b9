// The market's tab of habitats.
#pragma once

#include "game/market/MarketTab.h"

class BuyProductLand : public MarketTab {
public:
    static BuyProductLand* create() { return make<BuyProductLand>(); }
    BuyProductLand() : MarketTab({"BuyProductLand", GoalType::buyHabitat, GuidanceStep::habitatCard}) {}

protected:
    void listItems() override;
    ShopCard* loadCellContent(const ShopItem& item) override;
    void buy(const ShopItem& item) override;
    void offerResources(const ShopItem& item) override;
};
