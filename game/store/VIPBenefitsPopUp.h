// Shows the benefits of VIP and the progress to the next level, and offers a store unit. Opened by a battle's
// result screen.
#pragma once

#include <functional>

#include "game/ui/PopUpWindow.h"

class InAppUnit;

class VIPBenefitsPopUp : public PopUpWindow {
public:
    // `bought` is called after a purchase, when the VIP points are already added. Wrap it in whileAlive.
    static VIPBenefitsPopUp* create(std::function<void()> bought = {}) {
        return make<VIPBenefitsPopUp>(std::move(bought));
    }
    bool init(std::function<void()> bought);

private:
    void loadInAppOffer();
    void buy(const InAppUnit& unit);

    std::function<void()> whenBought;
};
