// All purchases go through this class. No money is taken: a purchase is completed immediately. Billing would
// have to be added in completePurchase.
//
//     if (InAppController::completePurchase(*unit, {"InAppPackChest"})) close();
#pragma once

#include <string>

class InAppUnit;

class InAppController {
public:
    struct Sale {
        std::string source = "InAppPanel";  // name of the selling panel for ResourceEventsManager
        bool allowsDoubling = true;         // false for special offers
    };

    // Grants the unit, records the purchase, marks the player as a payer, adds the VIP points and ends the
    // timed offer of that unit, all in one transaction. The reveal opens after the selling panel has had time
    // to close. The unit of the battle pass unlocks its premium track. False when nothing was granted, for example
    // because the player taps twice and the second tap hits a unit that has appeared since the first one.
    static bool completePurchase(const InAppUnit& unit, const Sale& sale);
    // Only grants and reveals the unit, without recording a purchase: for units that were earned.
    static bool provideContentForTransaction(const InAppUnit& unit, const Sale& sale);
};
