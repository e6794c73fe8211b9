// The window of a timed offer.
#pragma once

#include "game/store/SingleOfferWindow.h"

class InAppEventPanel : public SingleOfferWindow {
public:
    // `eventIndex` refers to the application's `inappEvents`; null when it is invalid.
    static InAppEventPanel* create(int eventIndex) { return make<InAppEventPanel>(eventIndex); }
    bool init(int eventIndex);
};
