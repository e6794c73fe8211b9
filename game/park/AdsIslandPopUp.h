// Offered by the ads island when there is no video: a game in which gems can be won.
#pragma once

#include "game/ui/PopUpWindow.h"

class AdsIslandPopUp : public PopUpWindow {
public:
    static constexpr int spin = 1, jump = 2;  // any other number means the jump game too

    static AdsIslandPopUp* create(int type) { return make<AdsIslandPopUp>(type); }
    bool init(int type);

private:
    void loadSpinInfo();
    void loadBJInfo();
};
