// The one way in which a unit of the store reaches the player. No money is taken: a purchase is complete at once. Billing
// would go into completePurchase and nowhere else.
//
//     if (InAppController::completePurchase(*unit, {"InAppPackChest"})) close();
#pragma once

#include <string>

class InAppUnit;

class InAppController {
public:
    struct Sale {
        std::string source = "InAppPanel";  // the selling panel's name in the earn log
        bool doublesFirstGems = true;       // special offers don't
    };

    // Grants the unit, records the purchase, marks the player as a payer, adds his VIP points and ends the timed offer of
    // that unit, all in one transaction. The reveal opens once the selling panel had the time to close. The pass's unit
    // unlocks the premium track. False when nothing was granted.
    static bool completePurchase(const InAppUnit& unit, const Sale& sale);
    // The grant and its reveal alone, for a unit that was earned and not bought.
    static bool provideContentForTransaction(const InAppUnit& unit, const Sale& sale);
};
