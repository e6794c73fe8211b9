// "Try A New Game": two rows of our other games, in a new order at every opening.
#pragma once

#include "game/ui/PopUpWindow.h"

class MoreGamesPanel : public PopUpWindow {
public:
    static MoreGamesPanel* create() { return make<MoreGamesPanel>(); }
    bool init() override;

    void loadBackImageLabelAndMsg();  // a line of praise under the rows
    static int getVideoId(int row);   // of the film of that game's title; 0 without one
};
