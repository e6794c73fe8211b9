#include "game/arcade/slots/CMAdsWatchPanel.h"

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "game/ads/FBANManager.h"
#include "game/ads/VideoAdsManager.h"
#include "game/app/AdBridges.h"
#include "game/app/Config.h"
#include "game/app/Constants.h"
#include "game/ui/AlertView.h"

namespace {

constexpr PicturePlace bannerPlace{{0, 212}}, iconPlace{{0, -5}};
constexpr TextPlace invitationPlace{{0, 130}, 38, {460, 0}}, loadingPlace{{0, -145}, 38, {460, 0}};
constexpr float searchSeconds = 10, minOfflineSeconds = 1.5f, maxOfflineSeconds = 2;
constexpr int offline = 1000, noFill = 1001, tooFrequent = 1002;  // Facebook's error codes

const char* reasonFor(int code) {
    switch (code) {
        case offline:
            return "You are now offline. Enable internet connection to get rewards.";
        case noFill:
            return "No video found.";
        case tooFrequent:
            return "Please try again later.";
        default:
            return "Can't Watch";
    }
}

}  // namespace

bool CMAdsWatchPanel::init() {
    if (!initWindow(imagesCoinSlotsSpinPath + "ads-watch-popup.png", "", Closing::ownButtonsOnly))
        return false;
    canvas->picture(imagesCoinSlotsSpinPath + "ads-mega-reward-banner.png", bannerPlace);
    canvas->picture(imagesCoinSlotsSpinPath + "spin-bucks-reward-icon.png", iconPlace);
    canvas->text("Watch a video and get", invitationPlace);
    canvas->text("Loading...", loadingPlace);
    showPopUp();
    scheduleOnce(&CMAdsWatchPanel::adsSearchingAndLoading, 0);
    return true;
}

void CMAdsWatchPanel::showPopUp() {
    for (Node* part : std::initializer_list<Node*>{background.get(), canvas.get()}) {
        const float full = part->scale();
        part->setScale(0.75f * full);
        part->run(sequence(scaleTo(0.2f, 1.1f * full), scaleTo(0.1f, full)));
    }
}

void CMAdsWatchPanel::adsSearchingAndLoading(float) {
    if (!VideoAdsManager::sharedManager()->setConnectedToInternet())
        return giveUpAfter(Random::real(minOfflineSeconds, maxOfflineSeconds), offline);
    giveUpAfter(searchSeconds, noFill);
    FBANManager::sharedManager()->loadingResponseDelegate = this;
    FBAN::initInterstitialAd2(Config::sharedManager()->fanInterstitialUnit2);
}

void CMAdsWatchPanel::giveUpAfter(float seconds, int code) {
    scheduleOnce("give up", [this, code](float) { adsLoadingResponseForFBAN(false, code); }, seconds);
}

void CMAdsWatchPanel::adsLoadingResponseForFBAN(bool, int code) {
    FBANManager::sharedManager()->loadingResponseDelegate = nullptr;
    close();
    if (!VideoAdsManager::isVideoAdsAvailable2()) {
        showAlert("Can't Watch", reasonFor(code));
        return;
    }
    VideoAdsManager* videos = VideoAdsManager::sharedManager();
    videos->showVideoAds2(videos->pendingDelegate);
}
