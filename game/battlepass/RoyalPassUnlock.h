// Offers the premium track: shows the season's dragon, the total of coins, food and gems, and the price.
// Opened on the pass's panel or directly on the HUD.
#pragma once

#include "game/battlepass/PassParts.h"

class InAppUnit;

class RoyalPassUnlock : public PassPopUp {
public:
    static RoyalPassUnlock* create();  // null while the pass is not for sale
    bool init() override;

private:
    void loadInAppButton(DesignCanvas& window);
    void inAppCallBack(InAppUnit unit);
};
