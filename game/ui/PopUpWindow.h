// A small window over a dark screen, with its title on the ribbon. What it shows stands on `canvas`, in points of the
// design from the window's middle. It grows with the screen, so sizes come from `windowScale` here and not from `scaled`.
#pragma once

#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class PopUpWindow : public StorePanel {
protected:
    enum class Closing { anyWay, crossOnly, ownButtonsOnly };  // any way: also by a tap outside
    bool initWindow(std::string_view picture, std::string_view title, Closing closing = Closing::anyWay);

    DesignCanvas& addCanvas(int z);  // one more, behind or above the others

    WeakPtr<DesignCanvas> canvas;
};
