// Celebrates the VIP points that came with revealed gems, and flies away by itself. It changes nothing.
#pragma once

#include "game/ui/StorePanel.h"

class VIPPointsShowPanel : public StorePanel {
public:
    static VIPPointsShowPanel* create() { return make<VIPPointsShowPanel>(); }
    bool init() override;
    void loadOkButton();  // for an opener whose player may cut it short

private:
    void loadPointsInfo(int before, int added);
};
