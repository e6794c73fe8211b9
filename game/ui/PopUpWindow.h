// A small window over a darkened screen, with its title on a ribbon. Add its content to `canvas`, in design
// points relative to the window's centre. Sizes of the window itself need `windowScale` instead of `scaled`.
#pragma once

#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class PopUpWindow : public StorePanel {
protected:
    enum class Closing { anyWay, crossOnly, ownButtonsOnly };  // `anyWay` includes a tap outside
    bool initWindow(std::string_view picture, std::string_view title, Closing closing = Closing::anyWay);

    DesignCanvas& addCanvas(int z);  // another canvas, behind or above the others

    WeakPtr<DesignCanvas> canvas;
};
