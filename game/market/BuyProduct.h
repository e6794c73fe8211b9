// The market's tab of dragons, which can be filtered by element.
#pragma once

#include "game/market/DragonShop.h"

class BuyProduct : public DragonShop {
public:
    static BuyProduct* create() { return make<BuyProduct>(); }
    BuyProduct() : DragonShop("BuyProduct") {}
    void onClose() override;

private:
    void loadList() override;
    void loadAllTab();
    void tabCallBack(int element);

    bool isFullShop() const override;
    ShopCard* loadCellContent(const ShopItem& item) override;
    void offerResources(const ShopItem& item) override;
    void levelAlertClosed() override;
};
