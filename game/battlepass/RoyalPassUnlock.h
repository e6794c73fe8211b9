// Offers the premium track: the season's dragon, all that the track pays, and its price. It stands on the pass's panel
// or, alone, on the HUD.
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
