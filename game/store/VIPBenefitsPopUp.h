// Tells what VIP brings and how far the next level is, and offers one unit of the store. The result of a battle opens it.
#pragma once

#include <functional>

#include "game/ui/PopUpWindow.h"

class InAppUnit;

class VIPBenefitsPopUp : public PopUpWindow {
public:
    // `bought` is called after a purchase, when the VIP points are already raised. Guard it with whileAlive.
    static VIPBenefitsPopUp* create(std::function<void()> bought = {}) {
        return make<VIPBenefitsPopUp>(std::move(bought));
    }
    bool init(std::function<void()> bought);

private:
    void loadInAppOffer();
    void buy(const InAppUnit& unit);

    std::function<void()> whenBought;
};
