// A pop-up with a transparent middle, through which a dragon's landscape is visible.
#pragma once

#include "game/ui/PopUpWindow.h"

class LandscapeWindow : public PopUpWindow {
protected:
    // Adds the landscape, clipped to `hollow`, and returns its canvas. From then on the window's frame is
    // drawn above everything on `canvas`.
    DesignCanvas& loadLandBehindFrame(Rect hollow, int element, PicturePlace landscape);
};
