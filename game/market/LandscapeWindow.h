// A pop-up whose frame is hollow: through it the player looks into the land of a dragon's element.
#pragma once

#include "game/ui/PopUpWindow.h"

class LandscapeWindow : public PopUpWindow {
protected:
    // Gives the land, on which all is cut off beyond `hollow`. From now on the frame lies over the canvas too.
    DesignCanvas& loadLandBehindFrame(Rect hollow, int element, PicturePlace landscape);
};
