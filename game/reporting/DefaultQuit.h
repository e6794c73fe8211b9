// Asks whether to leave the game, without promotion. Only its two buttons react.
#pragma once

#include "game/ui/PopUpWindow.h"

class DefaultQuit : public PopUpWindow {
public:
    static DefaultQuit* create() { return make<DefaultQuit>(); }
    static DefaultQuit* sharedManager() { return findOpen<DefaultQuit>(); }
    bool init() override;
};
