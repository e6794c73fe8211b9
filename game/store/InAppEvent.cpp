#include "game/store/InAppEvent.h"

#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"
#include "game/data/Trade.h"
#include "game/park/GameNode.h"
#include "game/store/InAppEventPanel.h"
#include "game/store/InAppUSDInfo.h"
#include "game/store/InAppUnit.h"

void InAppEvent::restoreTankInAppEvent() {
    for (const auto& event : std::exchange(GameApplication::sharedApplication()->inappEvents, {}))
        if (event) event->removeFromParent();
    for (const DBInAppEvent& row : DBInAppEvent::onOffer())
        if (TagManager::isInAppEventEnable(row.inapp_event_id) && row.isEventOpen()) row.loadInAppEvent();
}

InAppEvent* InAppEvent::createWithId(int offerId) {
    GameApplication* application = GameApplication::sharedApplication();
    if (!application || !application->gameNode) return nullptr;
    InAppEvent* event = application->gameNode->add(make<InAppEvent>(), {});
    updateUserInfo("InAppEvent");
    event->eventRow = DBInAppEvent::create(offerId);
    event->eventIndex = static_cast<int>(application->inappEvents.size());
    application->inappEvents.emplace_back(event);
    return event;
}

InAppEvent* DBInAppEvent::loadInAppEvent() const {
    return InAppEvent::createWithId(inapp_event_id);
}

void InAppEvent::endOfferOf(const InAppUnit& unit) {
    for (const auto& event : GameApplication::sharedApplication()->inappEvents) {
        if (!event || event->getInAppOffer() != &unit) continue;
        if (DBInAppEvent row = event->eventRow; row.inapp_event_status == DBInAppEvent::untilBought) {
            row.inapp_event_status = DBInAppEvent::bought;
            row.updateDatabase();
        }
        Trade::afterCommit(restoreTankInAppEvent);
    }
}

InAppUnit* InAppEvent::getInAppOffer() const {
    return InAppUnit::createInAppUnitNormal(eventRow.inapp_identifier_name);
}

void InAppEvent::showPopUpPanel() const {
    showOnHud(InAppEventPanel::create(eventIndex), InAppUSDInfo::hudZ);
}
