// The market's tab of farms.
#pragma once

#include "game/market/MarketTab.h"

class BusinessPanel : public MarketTab {
public:
    static BusinessPanel* create() { return make<BusinessPanel>(); }
    BusinessPanel() : MarketTab({"BusinessPanel", GoalType::buyFarm, GuidanceStep::farmCard}) {}

protected:
    void listWares() override;
    ShopCard* loadCellContent(const Ware& ware) override;
    void buy(const Ware& ware) override;
    bool checkPrice(const Ware& ware) override;
};
