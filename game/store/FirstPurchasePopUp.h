// A picture that advertises the doubled first purchase. A tap on the window opens the gem store, a tap
// outside closes the window.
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
