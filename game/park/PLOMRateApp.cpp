#include "game/park/PLOMRateApp.h"

#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/goals/Goal.h"
#include "game/ui/AlertView.h"

namespace {

constexpr const char* dueKey = "AppRate_PopUpShown";
constexpr const char* ratedKey = "AppRate_NowClicked";
constexpr const char* updatedKey = "AppRate_VersionUpdated";
constexpr const char* levelsSinceUpdateKey = "AppRate_LevelCompleted";

constexpr int firstLevel = 4;
constexpr float firstSystemWithReviews = 5;
constexpr int noNumber = -1;

bool isListed(const std::string& list, int number, bool endsAtZero) {
    for (const std::string& piece : componentsSeparatedByString(list, ",")) {
        const int entry = toInt(piece, noNumber);
        if (entry == 0 && endsAtZero) break;
        if (entry == number) return true;
    }
    return false;
}

void report(const std::string& event) {
    PLOMFirebaseManager::sendAnalyticsEvent(event + (Settings::getBool(updatedKey) ? "_UpdatedVersion" : ""));
}

}  // namespace

void PLOMRateApp::updateAppRatingPopUpShow(int level) {
    if (Settings::getBool(updatedKey)) {
        const int count = Settings::getInt(levelsSinceUpdateKey) + 1;
        Settings::setInt(levelsSinceUpdateKey, count);
        if (!isListed(TagManager::getAppRatingPopUpLevelListForVersionUpdated(), count, true)) return;
    } else if (!isListed(TagManager::getAppRatingPopUpLevelList(), level, false)) {
        return;
    }
    setAppRatingPopUpShownValue(Settings::getBool(ratedKey) ? 0 : 1);
}

void PLOMRateApp::setAppRatingPopUpShownValue(int due) {
    Settings::setInt(dueKey, due);
}

void PLOMRateApp::loadAlert() {
    if (Settings::getInt(dueKey) != 1 || Settings::getBool(ratedKey) ||
        PlayerState::currentUser->level < firstLevel || Goal::sharedManager()->guidedGoal)
        return;
    setAppRatingPopUpShownValue(0);
    showAlertForAppRate();
}

void PLOMRateApp::showAlertForAppRate() {
    const auto rate = [] {
        report("gaeRateApp_RateNow");
        loadLeaderBoard();
        Settings::setBool(ratedKey, true);
    };
    AlertView* alert =
        showAlert("Love the game?", "If you like the game please rate it and let us know.",
                  {{"Rate the game!", rate}, {"Not Now", [] { report("gaeRateApp_NotNow"); }}});
    if (alert && alert->crossButton) alert->crossButton->setVisible(false);
    report("gaeRateApp_Show");
}

void PLOMRateApp::loadLeaderBoard() {
    if (toFloat(PLOMApplicationWrapper::getDeviceOSVersion(), firstSystemWithReviews) <
        firstSystemWithReviews)
        PLOMApplicationWrapper::showPopUpRate();
    else
        PLOMApplicationWrapper::inAppReview();
}

void PLOMRateApp::setAppRatingVersionUpdated(bool updated) {
    if (updated) {
        setAppRatingPopUpShownValue(0);
        Settings::setBool(ratedKey, false);
        Settings::setInt(levelsSinceUpdateKey, 0);
    }
    Settings::setBool(updatedKey, updated);
}
