// Tells how much battle stamina is left and when the next point comes back. With none left it sells a full refill.
#pragma once

#include "game/ui/StorePanel.h"

class NextPuzzlePanel : public StorePanel {
public:
    static NextPuzzlePanel* create() { return make<NextPuzzlePanel>(); }
    bool init() override;

    static void open();  // above everything
    // Whether there is stamina for a battle. Opens this panel when there isn't.
    static bool checkStamina();

private:
    void loadAll();
    void loadRefillButton();
    void refillPuzzleHealth();
};
