// The overlays of the fusion panel: two help pages, and a dark layer while it is locked.
#pragma once

#include "game/ui/PopUpWindow.h"

class FusionTutorial : public PopUpWindow {
public:
    static FusionTutorial* create(int page) { return make<FusionTutorial>(page); }
    bool init(int page);
};

class FusionBlackLayer : public StorePanel {
public:
    static FusionBlackLayer* create(int unlockLevel) { return make<FusionBlackLayer>(unlockLevel); }
    bool init(int unlockLevel);
};
