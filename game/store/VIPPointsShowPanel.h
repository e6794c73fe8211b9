// Celebrates VIP points gained with revealed gems, and closes automatically. Changes nothing.
#pragma once

#include "game/ui/StorePanel.h"

class VIPPointsShowPanel : public StorePanel {
public:
    static VIPPointsShowPanel* create() { return make<VIPPointsShowPanel>(); }
    bool init() override;
    void loadOkButton();  // lets the player close it earlier; currently unused

private:
    void loadPointsInfo(int before, int added);
};
