// The window of the special offer with its remaining time. If there is no current offer, one is chosen.
#pragma once

#include "game/store/SingleOfferWindow.h"

class SpecialInAppOffer : public SingleOfferWindow {
public:
    static SpecialInAppOffer* create() { return make<SpecialInAppOffer>(); }
    bool init() override;

private:
    std::string nameOf(int resource) const override;
    void markBought() override;
};
