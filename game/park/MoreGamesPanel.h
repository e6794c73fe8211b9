// "Try A New Game": two rows of our other games, shuffled each time it opens.
#pragma once

#include "game/ui/PopUpWindow.h"

class MoreGamesPanel : public PopUpWindow {
public:
    static MoreGamesPanel* create() { return make<MoreGamesPanel>(); }
    bool init() override;

    void loadBackImageLabelAndMsg();  // adds a line of text between the rows
    static int getVideoId(int row);   // id of the game's animated title; 0 without one; currently unused
};
