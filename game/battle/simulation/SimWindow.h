// The base of the developers' simulation panels: a full screen with a title and a close button. No button of the game leads
// to them; scripts open them with "open 101".
#pragma once

#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class SimWindow : public StorePanel {
protected:
    bool initWindow(std::string_view name, std::string_view title, std::string_view picture = {});
    // A red button at the foot of the window, so far right of its middle.
    void addAction(std::string name, std::string title, float right, std::function<void()> pressed);

    WeakPtr<DesignCanvas> canvas;  // from the middle of the window
};
