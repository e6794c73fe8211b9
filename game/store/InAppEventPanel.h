// The window of a timed offer.
#pragma once

#include "game/store/SingleOfferWindow.h"

class InAppEventPanel : public SingleOfferWindow {
public:
    // `eventIndex` is an index in the application's `inappEvents`. Returns null when it is invalid.
    static InAppEventPanel* create(int eventIndex) { return make<InAppEventPanel>(eventIndex); }
    bool init(int eventIndex);
};
