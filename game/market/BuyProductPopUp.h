// Panel 109, "New Dragons": a window with the eggs of kinds that the player doesn't own yet. Those of marketPopUpElement
// come first; where he has all that are open to him, these are sold again.
#pragma once

#include "game/market/DragonShop.h"

class BuyProductPopUp : public DragonShop {
public:
    static BuyProductPopUp* create() { return make<BuyProductPopUp>(); }
    BuyProductPopUp() : DragonShop("BuyProductPopUp") {}
    // Whether it has something new for him; nobody opens it unasked otherwise.
    static bool isAnyKindMissing();
    bool init() override;
    void crossCallBack(MenuItem* sender) override;
    void onClose() override;

private:
    void loadList() override;
    void reorderAllSelectedProduct() override;
    void offerResources(const Ware& ware) override;
};
