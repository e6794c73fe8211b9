#include "game/store/InAppEventPanel.h"

#include "game/app/GameApplication.h"
#include "game/store/InAppEvent.h"

bool InAppEventPanel::init(int eventIndex) {
    const auto& events = GameApplication::sharedApplication()->inappEvents;
    if (eventIndex < 0 || eventIndex >= std::ssize(events) || !events[eventIndex]) return false;
    const DBInAppEvent& eventRow = events[eventIndex]->getinAppEventInfo();
    if (!initOffer(events[eventIndex]->getInAppOffer(), eventRow.inapp_event_name)) return false;
    application->offerSourceTag = "InAppEventPanel";
    loadDescription(eventRow.inapp_event_description);
    return true;
}
