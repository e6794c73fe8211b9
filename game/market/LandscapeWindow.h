// A pop-up with a transparent middle, through which a dragon's landscape is visible.
#pragma once

#include "game/ui/PopUpWindow.h"

class LandscapeWindow : public PopUpWindow {
protected:
    // Returns a canvas for the landscape, clipped to `hollow`. Afterwards the frame is drawn above the
    // window's canvas too.
    DesignCanvas& loadLandBehindFrame(Rect hollow, int element, PicturePlace landscape);
};
