// A timed offer whose conditions are met. All current offers are in the application's `inappEvents`, in the
// order of `event_order`. They are nodes of the island, but not visible there.
#pragma once

#include "engine/scene/Node.h"
#include "game/data/DBInAppEvent.h"

class InAppUnit;

class InAppEvent : public engine::Node {
public:
    static void restoreTankInAppEvent();           // recreates the list
    static InAppEvent* createWithId(int offerId);  // adds an offer; null while there is no island
    // Call it in the transaction of every purchase: ends a current one-time offer of the same unit.
    static void endOfferOf(const InAppUnit& unit);

    const DBInAppEvent& getinAppEventInfo() const { return eventRow; }
    InAppUnit* getInAppOffer() const;
    void showPopUpPanel() const;

private:
    DBInAppEvent eventRow;
    int eventIndex = 0;
};
