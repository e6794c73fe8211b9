// A timed offer whose conditions the player meets. The open ones stand in the application's `inappEvents`, in their order;
// the island owns them and shows nothing of them.
#pragma once

#include "engine/scene/Node.h"
#include "game/data/DBInAppEvent.h"

class InAppUnit;

class InAppEvent : public engine::Node {
public:
    static void restoreTankInAppEvent();           // makes the list anew
    static InAppEvent* createWithId(int offerId);  // and appends it; null while there is no island
    // Among the writes of a purchase, whichever window sold the unit: an open offer of it that is made only once ends.
    static void noteSale(const InAppUnit& unit);

    const DBInAppEvent& getinAppEventInfo() const { return eventRow; }
    InAppUnit* getInAppOffer() const;
    void showPopUpPanel() const;

private:
    DBInAppEvent eventRow;
    int eventIndex = 0;
};
