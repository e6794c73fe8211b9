// The window of a special offer of one unit: its dragon on a stage behind a golden frame, what else it brings, and the price.
// Special offers don't double the first gems.
#pragma once

#include "game/ui/PopUpWindow.h"

class InAppUnit;

class SingleOfferWindow : public PopUpWindow {
protected:
    // False without a unit. `backdrop` takes the place of the landscape of the dragon's element.
    bool initOffer(const InAppUnit* unit, std::string_view title, const std::string& backdrop = "");
    void loadDescription(std::string_view headline);  // above and below the dragon
    virtual void markBought() {}                      // among the writes of the purchase
    virtual std::string nameOf(int resource) const;   // below its amount

private:
    void loadRewards();
    void inAppPurchaseCallBack();

    const InAppUnit* offerUnit = nullptr;
};
