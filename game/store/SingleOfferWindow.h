// The base of windows with a special offer of one unit: its dragon or picture in a golden frame, the rest
// of its content, and the price. Special offers don't double the first gems.
#pragma once

#include "game/ui/PopUpWindow.h"

class InAppUnit;

class SingleOfferWindow : public PopUpWindow {
protected:
    // False without a unit. `backdrop` replaces the landscape of the dragon's element.
    bool initOffer(const InAppUnit* unit, std::string_view title, const std::string& backdrop = "");
    void loadDescription(std::string_view headline);  // texts above and below the dragon
    virtual void markBought() {}                      // called in the purchase's transaction
    virtual std::string nameOf(int resource) const;   // text below a resource's amount

private:
    void loadRewards();
    void inAppPurchaseCallBack();

    const InAppUnit* offerUnit = nullptr;
};
