// Shows the remaining battle stamina and the time until the next point. Sells a full refill at 0.
#pragma once

#include "game/ui/StorePanel.h"

class NextPuzzlePanel : public StorePanel {
public:
    static NextPuzzlePanel* create() { return make<NextPuzzlePanel>(); }
    bool init() override;

    static void open();  // above all other panels
    // Whether there is enough stamina for a battle. If not, opens this panel.
    static bool checkStamina();

private:
    void loadAll();
    void loadRefillButton();
    void refillPuzzleHealth();
};
