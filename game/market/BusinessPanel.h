// The market's farms.
#pragma once

#include "game/market/MarketTab.h"

class BusinessPanel : public MarketTab {
public:
    static BusinessPanel* create() { return make<BusinessPanel>(); }
    BusinessPanel() : MarketTab({"BusinessPanel", buildFarm, 202}) {}

protected:
    void listWares() override;
    ShopCard* loadCellContent(const Ware& ware) override;
    void buy(const Ware& ware) override;
    void offerResources(const Ware& ware) override;
};
