#include "game/market/WaitingView.h"

#include "engine/core/Clock.h"
#include "engine/files/Settings.h"
#include "engine/widget/Menu.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalNotificationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/Times.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/park/Objects.h"
#include "game/store/PackOffer.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/Pulse.h"
#include "game/ui/ResourceChip.h"
#include "game/ui/StorePanel.h"

namespace {

constexpr TextPlace heading{{0, -105}, 38, {520, 0}}, timeLeft{{0, -165}, 50};
constexpr Vec2 videoPlace{0, -260}, claimPlace{0, -215};
constexpr TextPlace instantCaption{{0, 55}, 30}, instantValue{{20, 3}, 30};
constexpr PicturePlace instantGem{{-45, 3}, 48};
constexpr float videoScale = 1.35f, claimScale = 1.15f;

}  // namespace

bool WaitingView::init(Wait terms) {
    if (!Node::init()) return false;
    wait = std::move(terms);
    loadInstantInfo();
    return true;
}

void WaitingView::loadInstantInfo() {
    if (canvas) canvas->removeFromParent();
    canvas = &DesignCanvas::within(*this, {});
    const int seconds = wait.secondsLeft();
    canvas->text(seconds > 0 ? wait.running : wait.over, heading);
    if (seconds > 0) {
        loadTimeProgressBar(seconds);
        loadGemButton();
    } else {
        loadInstantButton("Claim", [this] { wait.claim(0); });
    }
}

void WaitingView::loadTimeProgressBar(int seconds) {
    LocalNotificationManager::addNewNotification(wait.notification, seconds);
    auto* timer =
        canvas->text(CountdownLabel::create(timeLeft.size, NumberTexts::getClockTimeString), timeLeft);
    timer->setName("lblTimerBar");
    timer->runUntil(WallClock::now() + seconds, [this] { loadInstantInfo(); });

    MenuAdsLoading* video = RewardedVideo::createButton("Half Time", [this] { viewAdCallBack(); });
    video->setName("half-time");
    video->setScale(videoScale);
    canvas->add(Menu::create({video}), videoPlace);
}

ImageItem* WaitingView::loadInstantButton(const std::string& title, std::function<void()> tapped) {
    ImageItem* button = canvas->button({.name = "claim",
                                        .picture = buttonPath + "btn-rect-cir-green-nor-wide.png",
                                        .title = title,
                                        .titleSize = 38,
                                        .at = claimPlace},
                                       std::move(tapped));
    button->setScale(claimScale);
    pulse(*button);
    return button;
}

// Gems could end the wait at once, but only the video is offered, so this button stays hidden.
void WaitingView::loadGemButton() {
    ImageItem* button = loadInstantButton("", [this] { instantBtnCallBack(); });
    button->setName("instant");
    button->setVisible(false);
    DesignCanvas& face = DesignCanvas::within(*button, button->middle(), 1);
    face.text("Instant", instantCaption);
    face.picture(ResourceChip::pictureOf(ResourceId::bucks), instantGem);
    Label* price = face.text(std::to_string(wait.instantPrice()), instantValue);
    price->setName("lblInstantValue");
    price->schedule(
        "price", [this, price](float) { price->setText(std::to_string(wait.instantPrice())); }, 1);
}

void WaitingView::instantBtnCallBack() {
    const int gems = wait.instantPrice();
    if (Resources::sharedManager()->checkResourceAvailable(ResourceId::bucks, gems, false))
        return wait.claim(gems);
    GameApplication::sharedApplication()->adSourceTag = wait.videoSource;
    openPackOffer(wait.videoSource);
}

void WaitingView::viewAdCallBack() {
    if (!wait.tappedEvent.empty()) PLOMFirebaseManager::sendAnalyticsEvent(wait.tappedEvent);
    constexpr RisingNotice::Look overDragon{{255, 255, 255}, 34, 60, 150};
    RewardedVideo::show(ancestor<StorePanel>(),
                        {.source = wait.videoSource,
                         .event = wait.watchedEvent,
                         .notice = {overDragon, "Go online to halve the time."}},
                        [this] { provideContentForViewAdd(); });
}

void WaitingView::provideContentForViewAdd() {
    const bool isHalved = Trade::write([&] {
        Settings::setInt(wait.videoTimeKey, getTime());
        return wait.halve();
    });
    if (!isHalved) return;
    Objects::adViewAdReward();
    loadInstantInfo();
}
