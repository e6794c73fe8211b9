#include "game/start/HostReports.h"

#include "engine/draw/Textures.h"
#include "game/ads/AdAnswers.h"
#include "game/app/LocalNotificationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/goals/MessageRewards.h"
#include "game/park/GameHud.h"
#include "host/Host.h"

namespace {

using host::Arguments;

std::string text(const Arguments& sent, size_t index = 0) {
    return host::argument(sent, index).asText();
}
int number(const Arguments& sent) {
    return host::argument(sent, 0).asInt();
}

// Forwards a report's text to a function of PLOMFirebaseManager.
void forward(const char* method, void (PLOMFirebaseManager::*operation)(const std::string&)) {
    host::listen("FirebaseManager", method, [operation](const Arguments& sent) {
        (PLOMFirebaseManager::sharedManager()->*operation)(text(sent));
    });
}

void ignore(const char* method) {
    host::listen("FirebaseManager", method, [](const Arguments&) {});
}

}  // namespace

void listenToHost() {
    listenToAdNetworks();
    using Firebase = PLOMFirebaseManager;
    host::listen("FirebaseManager", "onRemoteFetchCompleted",
                 [](const Arguments&) { Firebase::sharedManager()->onRemoteFetchCompleted(); });
    forward("onFireAdmobInterstitial2AdClosed", &Firebase::onFireAdmobInterstitial2AdClosed);
    forward("onFireAdmobInterstitial3AdClosed", &Firebase::onFireAdmobInterstitial3AdClosed);
    for (const char* method : {"onFireAdmobInitialized", "onFireAdmobRewardedVideoAdLeftApplication",
                               "onFireAdmobRewardedVideoAdOpened", "onFireAdmobRewardedVideoStarted",
                               "onFireAdmobRewardedVideoCompleted", "onFireAdmobInterstitial2AdLoaded",
                               "onFireAdmobInterstitial2AdFailedToLoad", "onFireAdmobInterstitial3AdLoaded",
                               "onFireAdmobInterstitial3AdFailedToLoad"}) {
        ignore(method);
    }

    host::listen("FirebaseManager", "onFirebaseInAppMessagingParamsReceived", [](const Arguments& sent) {
        MessageRewards::sharedManager()->onFirebaseInAppMessagingParamsReceived(text(sent));
    });
    host::listen("FirebaseManager", "onFirebaseMessagingParamsReceived", [](const Arguments& sent) {
        MessageRewards::sharedManager()->onFirebaseMessagingParamsReceived(text(sent));
    });

    host::listen("AppActivity", "onNotificationReceived",
                 [](const Arguments& sent) { GameHud::checkNotification(number(sent), text(sent, 1)); });
    host::listen("AppActivity", "onNotificationClicked", [](const Arguments& sent) {
        LocalNotificationManager::onNotificationClicked(number(sent));
    });
    host::listen("AppActivity", "onLowMemoryWarning", [](const Arguments&) { engine::Textures::dropAll(); });
}
