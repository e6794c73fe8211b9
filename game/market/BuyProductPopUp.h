// Panel 109, "New Dragons": sells eggs of kinds that the player doesn't own yet, first those of the
// element GameApplication::marketElement. If he owns all its unlocked kinds, they are offered again.
#pragma once

#include "game/market/DragonShop.h"

class BuyProductPopUp : public DragonShop {
public:
    static BuyProductPopUp* create() { return make<BuyProductPopUp>(); }
    BuyProductPopUp() : DragonShop("BuyProductPopUp") {}
    // Whether the player lacks an unlocked kind. If not, the pop-up isn't opened automatically.
    static bool isAnyKindMissing();
    bool init() override;
    void crossCallBack(MenuItem* sender) override;
    void onClose() override;

private:
    void loadList() override;
    void reorderAllSelectedProduct() override;
    void offerResources(const ShopItem& item) override;
};
