// A full-screen panel that shows a dragon in front of its element's landscape.
#pragma once

#include "game/ui/StorePanel.h"

class LandscapePanel : public StorePanel {
protected:
    void loadLandscape(int element);
};
