// A full-screen panel that shows one dragon before the landscape of its element.
#pragma once

#include "game/ui/StorePanel.h"

class LandscapePanel : public StorePanel {
protected:
    void loadLandscape(int element);
};
