// The market's dragons: a purchase hands the egg to a nursery with a free place, where the player pays.
#pragma once

#include "game/market/MarketTab.h"

class BuyProduct : public MarketTab {
public:
    static BuyProduct* create() { return make<BuyProduct>(); }
    BuyProduct() : MarketTab({"BuyProduct", GoalType::buyDragon, GuidanceStep::buyDragon}) {}

protected:
    void listWares() override;
    ShopCard* loadCellContent(const Ware& ware) override;
    void buy(const Ware& ware) override;
    void offerResources(const Ware& ware) override;
    void levelRefusalRead() override;

private:
    bool showNewTag = false;  // on the dragons that the player's level has just unlocked
};
