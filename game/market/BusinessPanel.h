// The market's tab of farms.
#pragma once

#include "game/market/MarketTab.h"

class BusinessPanel : public MarketTab {
public:
    static BusinessPanel* create() { return make<BusinessPanel>(); }
    BusinessPanel() : MarketTab({"BusinessPanel", GoalType::buyFarm, GuidanceStep::farmCard}) {}

protected:
    void listItems() override;
    ShopCard* loadCellContent(const ShopItem& item) override;
    void buy(const ShopItem& item) override;
    bool checkPrice(const ShopItem& item) override;
};
