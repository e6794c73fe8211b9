#include "game/reporting/OwnAdPanel.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/core/EngineThread.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "engine/scene/ClipNode.h"
#include "engine/sound/Sound.h"
#include "game/ads/AdHelpers.h"
#include "game/ads/AdsManager.h"
#include "game/ads/VideoAdsManager.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/reporting/PromoHelpers.h"

namespace {

using Style = StoreCard::Style;

constexpr int videoZ = 1, cardZ = 2, timerZ = 3;
constexpr float headRoom = 84, cardGap = 16, slideSeconds = 0.5f;
// The video's largest height as a share of its width. A taller video would crop too much of the film.
constexpr float tallestVideo = 0.8f;
constexpr Vec2 cornerInset{50, 42};
constexpr TextPlace timerNumber{{0, 1}, 24}, timerWords{{20, 0}, 24, {400, 0}, HAlign::right};

std::string sourceText() {
    return PromoHelpers::withConnection("OwnAd") + "_DVD";
}

void sendStageEvent(const std::string& name) {
    const bool online = VideoAdsManager::sharedManager()->connectedToInternet;
    AdHelpers::sendSessionEvent(name + (online ? "Online" : "Offline"), 0);
}

}  // namespace

OwnAdPanel* OwnAdPanel::create(Style style) {
    const PromoEntry* entry = AdsManager::sharedManager()->currentEntry();
    return entry ? make<OwnAdPanel>(style, *entry) : nullptr;
}

bool OwnAdPanel::init(Style style, const PromoEntry& entry) {
    if (!initWithTouch()) return false;
    layoutStyle = style;
    packageId = entry.packageId;
    promoUnit = CrossPromoUnit::create(entry);
    Sound::pauseMusic();
    add(ColorLayer::create({white, 255}, Stage::windowSize()), -Stage::safeArea().origin(), -1);

    loadCrossButton(admobPath + "ads-cross-btn.png");
    crossMenu->setPosition(Vec2{panelSize.width, panelSize.height} - cornerInset * deviceScale());
    crossMenu->setVisible(false);
    loadStoreCard();
    loadAd();
    loadTimerLabel();
    schedule(&OwnAdPanel::countDownTime, 1);

    sendStageEvent("gaeCrossPromoClicked");
    ++PLOMNetworking::getInstance()->crossPromoShowCount;
    PromoHelpers::reportOpening(application->adSourceTag, "CrossPromo", promoUnit.packageId,
                                promoUnit.adType);
    return true;
}

// The video is centred in the space that the card leaves.
void OwnAdPanel::loadStoreCard() {
    storeCard = StoreCard::create(layoutStyle, promoUnit, packageId, [this] { PlayNowCallBack(); });
    const Size card = storeCard->pictureSize;
    const float gap = layoutStyle == Style::card ? scaled(cardGap) : 0;
    const float scale =
        std::min((panelSize.width - 2 * gap) / card.width, (panelSize.height / 2 - 2 * gap) / card.height);
    const float height = card.height * scale + 2 * gap, room = panelSize.height - height - scaled(headRoom);
    videoSize = {panelSize.width, std::min(room, tallestVideo * panelSize.width)};
    const float spare = (room - videoSize.height) / 2;

    storeCard->setScale(scale);
    add(storeCard.get(), {panelSize.width / 2, height / 2 + (layoutStyle == Style::card ? spare : 0)}, cardZ);
    if (layoutStyle == Style::popUp) {
        storeCard->setY(-height / 2);
        storeCard->run(moveBy(slideSeconds, {0, height}));
    }
    videoFrame = add(ClipNode::create(Rect::of(videoSize)), {0, height + spare}, videoZ);
}

void OwnAdPanel::loadAd() {
    musicEffectId = Files::exists(promoUnit.musicFile) ? Sound::playEffect(promoUnit.musicFile, true)
                                                       : playSound("fight-music-background.mp3", true);
    loadVideoPlayer(promoUnit.animationId, false);
    AdsManager::sendAppEvent("gView", sourceText(), packageId);
}

void OwnAdPanel::loadVideoPlayer(int film, bool loop) {
    if (videoPlayer) videoPlayer->removeFromParent();
    videoPlayer =
        videoFrame->add(VideoPlayer::create(videoAdsPath + std::to_string(film) + ".mp4", videoSize), {});
    videoPlayer->setLooping(loop);
    videoPlayer->setUserInputEnabled(loop);
    if (!loop) videoPlayer->setEventHandler([this](VideoPlayer::Event event) { videoEventCallback(event); });
    videoPlayer->play();
    application->isOwnAdVideoPlaying = true;
}

// After the film, loops the film of the game's title, or the first film again when there is none.
void OwnAdPanel::videoEventCallback(VideoPlayer::Event event) {
    application->isOwnAdVideoPlaying = event == VideoPlayer::Event::playing;
    if (event == VideoPlayer::Event::completed)
        loadVideoPlayer(promoUnit.logoId != 0 ? promoUnit.logoId : promoUnit.animationId, true);
}

void OwnAdPanel::loadTimerLabel() {
    DesignCanvas& corner = DesignCanvas::addTo(*this, crossMenu->position(), timerZ);
    timer = &corner;
    if (layoutStyle != Style::popUp) corner.picture(admobPath + "time-label-bar.png");
    timerLabel = corner.darkText("", layoutStyle == Style::popUp ? timerWords : timerNumber);
    timerLabel->setName("timer");
    showSecondsLeft();
}

void OwnAdPanel::showSecondsLeft() {
    timerLabel->setText(layoutStyle == Style::popUp ? localized("%@ seconds remaining", secondsLeft)
                                                    : std::to_string(secondsLeft));
}

void OwnAdPanel::countDownTime(float) {
    if (secondsLeft > 0) {
        --secondsLeft;
        return showSecondsLeft();
    }
    unschedule(&OwnAdPanel::countDownTime);
    isCompleted = true;
    if (const auto receiver = delegate.lock()) receiver->ownVideoWatched();
    timer->setVisible(false);
    crossMenu->setVisible(true);
    storeCard->highlightButton();
}

void OwnAdPanel::PlayNowCallBack() const {
    AdsManager::openURLAds(packageId, sourceText());
    sendStageEvent("gaeCrossPromoStoreOpen");
}

void OwnAdPanel::crossCallBack(MenuItem* sender) {
    if (isCompleted) return StorePanel::crossCallBack(sender);
    Sound::pauseEffect(musicEffectId);
    unschedule(&OwnAdPanel::countDownTime);
}

void OwnAdPanel::resumeAdPanelCallBack(int, int button) {
    if (button == ResumeAdPanel::closeButton) return close();
    if (button != ResumeAdPanel::resumeButton) return;
    schedule(&OwnAdPanel::countDownTime, 1);
    Sound::resumeEffect(musicEffectId);
}

void OwnAdPanel::onClose() {
    Sound::stopEffect(musicEffectId);
    Sound::resumeMusic();
    application->isOwnAdVideoPlaying = false;
    AdsManager::sharedManager()->setCurrentCrossPromoIndex();
    PLOMNetworking* reports = PLOMNetworking::getInstance();
    if (!isCompleted) return reports->sendUserCrossPromoAdStatus({.closedEarly = true});

    Settings::setBool(isAdWatchCompletedKey, true);
    application->isOwnAdCompleted = true;
    sendStageEvent("gaeCrossPromoShowCompleted");
    reports->sendUserCrossPromoAdStatus({.completed = true});
    runOnEngineThread([receiver = delegate] {
        if (const auto alive = receiver.lock()) alive->provideContentForOwnAdPanel("Rewarded Ad");
    });
    VideoAdsManager::sharedManager()->restartAdLoad();
}
