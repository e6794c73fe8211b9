// The rules of the minesweeper, behind its info button.
#pragma once

#include "game/ui/PopUpWindow.h"

class MineSweeperInfoPanel : public PopUpWindow {
public:
    static MineSweeperInfoPanel* create() { return make<MineSweeperInfoPanel>(); }
    bool init() override;
};
