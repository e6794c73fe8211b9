// The window of a timed offer.
#pragma once

#include "game/store/SingleOfferWindow.h"

class InAppEventPanel : public SingleOfferWindow {
public:
    // By the place in the application's `inappEvents`; null when there is none.
    static InAppEventPanel* create(int eventIndex) { return make<InAppEventPanel>(eventIndex); }
    bool init(int eventIndex);
};
