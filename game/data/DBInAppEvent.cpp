#include "game/data/DBInAppEvent.h"

#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "game/app/SessionTime.h"
#include "game/app/Texts.h"
#include "game/app/Times.h"
#include "game/data/DBUserEvents.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"

std::vector<DBInAppEvent> DBInAppEvent::onOffer() {
    return select("WHERE inapp_event_status IN (0, 1) ORDER BY event_order ASC");
}

bool DBInAppEvent::isEventOpen() const {
    if (inapp_event_id == 0) return false;
    const int days = secondsSince(firstPlayStamp()) / daySeconds;
    auto* resources = Resources::sharedManager();
    return isDataOkWithFormat(user_level, PlayerState::currentUser ? PlayerState::currentUser->level : 0) &&
           isDataOkWithFormat(session_number, sessionNumber()) && isDataOkWithFormat(total_day_count, days) &&
           isDataOkWithFormat(inapp_count, static_cast<int>(DBUserEvents::getAllUserEvents().size())) &&
           isDataOkWithFormat(buck_status, resources->amountOfResource(ResourceId::bucks)) &&
           isDataOkWithFormat(food_status, resources->amountOfResource(ResourceId::foods)) &&
           isDataOkWithFormat(coin_status, resources->amountOfResource(ResourceId::coins));
}

bool DBInAppEvent::isDataOkWithFormat(const std::string& condition, int value) {
    if (condition == "0") return true;
    const auto limits = componentsSeparatedByString(condition, "-");
    if (limits.empty() || limits.size() > 2) return false;
    return value >= engine::toInt(limits[0]) && (limits.size() == 1 || value <= engine::toInt(limits[1]));
}
