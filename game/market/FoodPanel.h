// Lists all crops with their time, yield and price on the selected farm, or on the first one if none is
// selected. A tap pays for a crop and plants it.
#pragma once

#include "game/ui/ShopPanel.h"

class FarmData;

class FoodPanel : public ShopPanel {
public:
    static FoodPanel* create() { return make<FoodPanel>(); }
    bool init() override;

protected:
    ShopCard* loadCellContent(const ShopItem& item) override;
    void buy(const ShopItem& item) override;
    void showLevelAlert(const ShopItem& item) override;
    void offerResources(const ShopItem& item) override;

private:
    void guide();

    std::shared_ptr<FarmData> farm;
};
