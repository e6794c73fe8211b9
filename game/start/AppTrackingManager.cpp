#include "game/start/AppTrackingManager.h"

#include <algorithm>
#include <typeinfo>

#include "engine/core/EngineThread.h"
#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/Singleton.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/data/DBUserInfo.h"
#include "game/park/GameNode.h"
#include "game/ui/AlertView.h"

namespace {

constexpr const char* title = "You're in control";

void report(const char* event) {
    PLOMFirebaseManager::sendAnalyticsEvent(event);
}

bool isNumber(const std::string& text) {
    return engine::toInt(text) != 0 || text == "0";
}

void endTouchOnIsland() {
    if (GameNode* island = GameApplication::sharedApplication()->gameNode.get()) island->endTouch();
}

}  // namespace

AppTrackingManager* AppTrackingManager::sharedManager() {
    return singleton<AppTrackingManager>();
}

AppTrackingManager::AppTrackingManager() {
    updateUserInfo(typeid(AppTrackingManager*).name());
}

bool AppTrackingManager::isLevelToAsk(int level) {
    if (levels.empty()) {
        for (const auto& piece :
             componentsSeparatedByString(TagManager::getAppTrackingTransparencyPopUpLevels(), ","))
            if (isNumber(piece)) levels.push_back(engine::toInt(piece));
    }
    return !levels.empty() && level >= levels.front() && level <= levels.back() &&
           std::find(levels.begin(), levels.end(), level) != levels.end();
}

void AppTrackingManager::decideToShowPopUp() {
    if (!PLOMApplicationWrapper::isNotDetermined() || !PlayerState::currentUser) return;
    const int level = PlayerState::currentUser->level;
    const std::string askedKey = "isShownAppTrackingPopPup_" + std::to_string(level);
    if (engine::Settings::getBool(askedKey) || !isLevelToAsk(level)) return;

    const std::string explanation = TagManager::getAppTrackingTransparencyPopUpText();
    switch (TagManager::getAppTrackingTransparencyPopUpType()) {
        case 0:
            endTouchOnIsland();
            PLOMApplicationWrapper::requestTrackingAuthorization();
            report("gaeAppTrackingDirectShow");
            break;
        case 1:
            endTouchOnIsland();
            PLOMApplicationWrapper::showNativeAlert(title, explanation + "\nThank You.");
            report("gaeAppTrackingNativeShow");
            break;
        case 2: {
            const auto allow = [] {
                PLOMApplicationWrapper::requestTrackingAuthorization();
                report("gaeAppTrackingCAlertAllow");
            };
            showAlert(title, explanation,
                      {{"Allow", allow}, {"Not Now", [] { report("gaeAppTrackingCAlertNotAllow"); }}})
                ->crossButton->setVisible(false);
            report("gaeAppTrackingCAlertShow");
            break;
        }
        default:
            break;
    }
    engine::Settings::setBool(askedKey, true);
}

void AppTrackingManager::didTrackingAuthorized(bool allowed) {
    report(allowed ? "gaeAppTrackingPopUpAllow" : "gaeAppTrackingPopUpNotAllow");
}

void AppTrackingManager::nativeAlertClicked(int buttonIndex) {
    if (buttonIndex != 1) {
        report("gaeAppTrackingNativeNotAllow");
        return;
    }
    engine::runOnEngineThread([] {
        PLOMApplicationWrapper::requestTrackingAuthorization();
        report("gaeAppTrackingNativeAllow");
    });
}
