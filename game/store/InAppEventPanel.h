// The window of a timed offer. Buying ends an offer that is made only once.
#pragma once

#include "game/data/DBInAppEvent.h"
#include "game/store/SingleOfferWindow.h"

class InAppEventPanel : public SingleOfferWindow {
public:
    // By the place in the application's `inappEvents`; null when there is none.
    static InAppEventPanel* create(int eventIndex) { return make<InAppEventPanel>(eventIndex); }
    using StorePanel::init;
    virtual bool init(int eventIndex);

private:
    void markBought() override;

    DBInAppEvent eventRow;
};
