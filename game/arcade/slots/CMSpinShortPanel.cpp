#include "game/arcade/slots/CMSpinShortPanel.h"

#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"

namespace {

constexpr PicturePlace ribbonPlace{{0, 212}}, iconPlace{{0, 18}, 165};
constexpr float bandRise = 8;  // the ribbon's flat part is this far above its picture's centre
constexpr TextPlace invitationPlace{{0, 128}, 30, {460, 76}}, loadingPlace{{0, -78}, 22, {460, 0}};
constexpr Vec2 buttonPlace{0, -142};
constexpr float buttonWidth = 230, checkSeconds = 2;

}  // namespace

bool CMSpinShortPanel::init(std::function<void()> watched) {
    if (!initWindow(imagesCoinSlotsSpinPath + "spin-shortage-popup.png", "Free Spin!")) return false;
    whenWatched = std::move(watched);
    playSound("product-update-open");
    const Sprite* ribbon =
        canvas->picture(imagesCoinSlotsSpinPath + "spin-shortage-popup-ribbon.png", ribbonPlace);
    titleLabel->setPosition(
        titleLabel->parent()->toNode(ribbon->toWorld(ribbon->middle() + Vec2{0, bandRise})));
    loadAdButton();
    checkAdsLoading();
    schedule(&CMSpinShortPanel::checkAdsLoading, checkSeconds);
    return true;
}

void CMSpinShortPanel::loadAdButton() {
    canvas->picture(imagesCoinSlotsSpinPath + "spin-shortage-icon.png", iconPlace);
    canvas->text("Watch a video and get a free spin!", invitationPlace);
    loadingLabel = canvas->text("", loadingPlace);
    MenuAdsLoading* button =
        RewardedVideo::createButton("Free", [this] { adsWatchClicked(); }, {.titleSize = 32});
    button->setName("watch");
    fitWidth(*button, buttonWidth);
    canvas->add(Menu::create({button}), buttonPlace);
}

void CMSpinShortPanel::adsWatchClicked() {
    RewardedVideo::show(this,
                        {.source = "CMSpinShortPanel",
                         .event = "CMSpinShortPanel_WatchClicked",
                         .otherwise = RewardedVideo::Otherwise::nothing},
                        [this] {
                            if (whenWatched) whenWatched();
                            close();
                        });
}

void CMSpinShortPanel::checkAdsLoading(float) {
    loadingLabel->setVisible(!RewardedVideo::isReady());
    if (!loadingLabel->visible()) return;
    loadingLabel->setText(RewardedVideo::isOnline() ? localized("Please wait. Video is loading...")
                                                    : localized("Enable internet connection..."));
    loadingLabel->shrinkToFit(loadingPlace.room);
}
