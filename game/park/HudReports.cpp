#include "game/park/HudReports.h"

#include <string>

#include "engine/files/Settings.h"
#include "game/EngineNames.h"
#include "game/app/NotificationTable.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SessionTime.h"
#include "game/app/Times.h"
#include "game/data/StartStamp.h"

namespace {

constexpr const char* lastReportKey = "lastTimeRetentionTimeStamp";

Date dateOf(int seconds) {
    const std::tm date = getTmFromTime(seconds);
    return {date.tm_mday, date.tm_mon, date.tm_year};
}

}  // namespace

void HudReports::loggedUser() {
    PLOMApplicationWrapper::setUserIdentifier(PLOMApplicationWrapper::getDeviceUDID());
    PLOMApplicationWrapper::setString("SessionNo", std::to_string(sessionNumber()));
}

void HudReports::setGameRetentionData() {
    const Date today = dateOf(getTime());
    const int last = startStamp(lastReportKey);
    if (last != 0 && getNumberOfDaysDifference(dateOf(last), today) < 1) return;
    const int day = getNumberOfDaysDifference(dateOf(firstPlayStamp()), today);
    PLOMFirebaseManager::sendAnalyticsEvent(
        "retentionDay" + std::string(day < 10 ? "0" : "") + std::to_string(day), "0", "0", 1);
    Settings::setInt(lastReportKey, getTime());
}

void HudReports::checkNotification(int id) {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeGameOpenFromNotification", notificationName(id),
                                            std::to_string(id), 0);
}
