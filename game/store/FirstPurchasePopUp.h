// A picture that tells of the doubled first purchase. A tap on it leads to the gem store, any other one closes it.
#pragma once

#include "game/ui/PopUpWindow.h"

class FirstPurchasePopUp : public PopUpWindow {
public:
    static FirstPurchasePopUp* create() { return make<FirstPurchasePopUp>(); }
    bool init() override;

private:
    void onTouchEnded(Touch* touch, Event* event) override;
    void openStore();
};
