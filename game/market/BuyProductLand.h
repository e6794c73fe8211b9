// The market's tab of habitats.
#pragma once

#include "game/market/MarketTab.h"

class BuyProductLand : public MarketTab {
public:
    static BuyProductLand* create() { return make<BuyProductLand>(); }
    BuyProductLand() : MarketTab({"BuyProductLand", GoalType::buyHabitat, GuidanceStep::habitatCard}) {}

protected:
    void listWares() override;
    ShopCard* loadCellContent(const Ware& ware) override;
    void buy(const Ware& ware) override;
    void offerResources(const Ware& ware) override;
};
