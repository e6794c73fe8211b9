// Announces VIP points gained with purchased gems, and closes automatically. Display only.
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
