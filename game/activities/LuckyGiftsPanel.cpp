#include "game/activities/LuckyGiftsPanel.h"

#include <cmath>

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "engine/scene/ClipNode.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/ui/AlertView.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/PaymentGuard.h"
#include "game/ui/RewardBar.h"
#include "game/ui/RewardQueue.h"

namespace {

struct Caller {
    const char *openEvent, *adSource;
};
// Indexed by CallFrom.
constexpr Caller callers[] = {{"gaeLuckyGifts_Open", "LuckyGifts"},
                              {"gaeLuckyGifts_Open_GameHud", "LuckyGifts_Gamehud"},
                              {"gaeLuckyGifts_Open_MiniGame", "LuckyGifts_Minigame"},
                              {"gaeLuckyGifts_Open_BjGameEnd", "LuckyGifts_BjGameEnd"}};

// The reel contains its pictures three times. When it is n cells to the right of its first position, prize n
// is in the middle.
constexpr int pictureCount = std::size(LuckyGifts::prizes), cellCount = 3 * pictureCount;
constexpr float cellWidth = 141, lapWidth = cellWidth * pictureCount, reelSpeed = 800;
constexpr int minLaps = 3, maxLaps = 5;
constexpr Rect reelWindow{-280, -95, 560, 190};

constexpr Vec2 boardPlace{0, 120}, chestPlace{0, -150}, buttonsPlace{0, -390};
constexpr float boardScale = 0.94f, buttonX = 133, slideSeconds = 0.5f;
constexpr TextPlace waitCaption{{0, 112}, 24, {400, 0}}, waitClock{{0, 78}, 32};
constexpr TextPlace spinTitle{{-50, 3}, 32, {100, 0}}, priceText{{58, 3}, 34, {56, 0}, HAlign::right};
constexpr PicturePlace gem{{84, 3}, 42};

std::string picture(std::string_view name) {
    return imagesMinigameLuckyGiftPath + std::string(name);
}

int playBeep(bool loop) {
    return Sound::playEffect(imagesMinigameSoundsPath + "lucky-gift-spin-beep.mp3", loop);
}

}  // namespace

void LuckyGiftsPanel::loadLuckyGiftsPanel(CallFrom from) {
    callFrom = from;
    loadStorePanel(Panel::luckyGifts);
}

bool LuckyGiftsPanel::init() {
    if (!initTitledBoard(picture("lucky-gift-bg.jpg"), "Lucky Gifts!")) return false;
    loadSpinBoard();
    chest = canvas->picture(picture("gift-chest-box.png"), {chestPlace});
    loadSpinButton();
    updatedSpinButton();
    if (callFrom == CallFrom::ballJumpEnd)  // players still tap to jump
        for (const auto& button : {gemButton, videoButton}) PaymentGuard::protect(*button);
    schedule(&LuckyGiftsPanel::showVideoState, 1);
    sendEvent(callers[static_cast<int>(callFrom)].openEvent);
    return true;
}

void LuckyGiftsPanel::onClose() {
    if (spinSound != 0) Sound::stopEffect(spinSound);
    // If the player leaves before the box opens, the prize needn't be revealed later.
    if (isSpinning)
        RewardQueue::removeRewardFromGacha(prizes[prizeIndex].resource, prizes[prizeIndex].amount);
}

std::string LuckyGiftsPanel::eventName(std::string_view moment) {
    return (callFrom == CallFrom::ballJumpEnd ? "gaeLuckyGifts_BJGE_" : "gaeLuckyGifts_") +
           std::string(moment);
}

void LuckyGiftsPanel::loadSpinBoard() {
    board = &DesignCanvas::within(*canvas, boardPlace);
    board->setScale(boardScale);
    board->picture(picture("gift-slot-frame.png"));
    DesignCanvas& strip = DesignCanvas::within(*board->add(ClipNode::create(reelWindow), {}), {});
    for (int cell = 0; cell < cellCount; ++cell)
        strip.picture(picture("gift-" + std::to_string(cell % pictureCount + 1) + ".png"),
                      {{cellWidth * (cell - cellCount / 2), 0}});
    reel = &strip;
    board->picture(picture("gift-reward-box.png"));
}

void LuckyGiftsPanel::loadSpinButton() {
    buttons = &DesignCanvas::within(*canvas, buttonsPlace);
    freeButton = buttons->button(
        {.name = "free-spin", .picture = picture("btn-open.png"), .title = "Free Spin", .titleSize = 36},
        [this] { tapped(Spin::free); });

    paidButtons = &DesignCanvas::within(*buttons, {});
    paidButtons->text("Next Free Spin in:", waitCaption);
    clock = addClock(*paidButtons, waitClock);
    gemButton =
        paidButtons->button({.name = "gem-spin", .picture = picture("btn-open.png"), .at = {-buttonX, 0}},
                            [this] { tapped(Spin::gems); });
    DesignCanvas& face = DesignCanvas::within(*gemButton, gemButton->middle(), 1);
    face.text("SPIN", spinTitle);
    priceLabel = face.text("", priceText);
    face.picture(pictureOf(ResourceId::bucks), gem);
    videoButton = paidButtons->button(
        {.name = "video-spin", .picture = picture("btn-watch-ads.png"), .at = {buttonX, 0}},
        [this] { tapped(Spin::video); });
}

void LuckyGiftsPanel::updatedSpinButton() {
    const bool isFree = freeSpin.isOver();
    freeButton->setVisible(isFree);
    paidButtons->setVisible(!isFree);
    if (isFree) return;
    priceLabel->setText(std::to_string(getSpinOpenByGemsAmount()));
    clock->runUntil(freeSpin.endTime(), [this] { updatedSpinButton(); });
    showVideoState();
}

void LuckyGiftsPanel::showVideoState(float) {
    auto* buttonPicture = static_cast<Sprite*>(videoButton->normalPicture());
    return RewardedVideo::isReady() ? resetShader(buttonPicture) : addShader(buttonPicture);
}

void LuckyGiftsPanel::tapped(Spin kind) {
    if (isSpinning) return;
    playChestSound("tap-reward.mp3");
    if (kind != Spin::free && !PaymentGuard::allows(kind == Spin::gems ? *gemButton : *videoButton)) return;
    if (kind == Spin::video)
        return watchVideo(eventName("AdWatchClicked"),
                          {.source = callers[static_cast<int>(callFrom)].adSource,
                           .event = eventName("AdWatched"),
                           .completedEvent = eventName("AdWatchCompleted")},
                          [this] { startSpin(Spin::video); });
    if (kind == Spin::gems) {
        sendEvent(eventName("SpinBy_Gems_Clicked"));
        if (!Resources::sharedManager()->checkResourceAvailable(ResourceId::bucks, getSpinOpenByGemsAmount(),
                                                                false))
            return void(showAlert("Can't Purchase!", "You do not have enough resources to buy this item."));
    }
    startSpin(kind);
}

void LuckyGiftsPanel::startSpin(Spin kind) {
    if (isSpinning) return;
    const int gemsLeft = Resources::sharedManager()->amountOfResource(ResourceId::bucks) -
                         (kind == Spin::gems ? getSpinOpenByGemsAmount() : 0);
    const std::optional<int> chosen = spin(kind);
    if (!chosen) return updatedSpinButton();
    isSpinning = true;
    prizeIndex = *chosen;
    bars.at(ResourceId::bucks)->show(gemsLeft);
    sendEvent(kind == Spin::free   ? eventName("SpinBy_Free")
              : kind == Spin::gems ? "gaeLuckyGifts_SpinBy_Gems"
                                   : "gaeLuckyGifts_SpinBy_Ads");

    reelDistance = lapWidth * Random::between(minLaps, maxLaps) + reel->x() - cellWidth * prizeIndex;
    reelSeconds = reelDistance / reelSpeed;
    reelElapsed = 0;
    schedule(&LuckyGiftsPanel::turnReel);
    spinSound = playBeep(true);
    buttons->stopAllActions();
    buttons->run(sequence(moveTo(slideSeconds, {0, -panelSize.height / canvas->scale()}), hide()));
}

// The reel moves to the left and slows down.
void LuckyGiftsPanel::turnReel(float seconds) {
    reelElapsed += seconds;
    const float remaining = std::max(1 - reelElapsed / reelSeconds, 0.f);
    reel->setX(std::fmod(cellWidth * prizeIndex + reelDistance * remaining * remaining, lapWidth));
    if (remaining == 0) stopSpin();
}

void LuckyGiftsPanel::stopSpin() {
    // Control points of the curve, relative to its start and its end.
    constexpr Vec2 leaving{100, -100}, arriving{100, 100};
    unschedule(&LuckyGiftsPanel::turnReel);
    Sound::stopEffect(std::exchange(spinSound, 0));
    playBeep(false);
    canvas->picture(pictureOf(prizes[prizeIndex].resource), {boardPlace})
        ->run(sequence(curveTo(1, boardPlace + leaving, chestPlace + arriving, chestPlace), delay(0.2f),
                       call([this] { openChestBox(); }), removeSelf()));
}

void LuckyGiftsPanel::openChestBox() {
    constexpr float tilt = 30, tiltSeconds = 0.15f;
    board->run(sequence(easeIn(moveBy(slideSeconds, {0, panelSize.height / canvas->scale()}), 2), hide()));
    playSound("boxOpen.mp3");
    const ActionPtr rocking = sequence(rotateTo(tiltSeconds, -tilt), rotateTo(tiltSeconds, 0),
                                       rotateTo(tiltSeconds, tilt), rotateTo(tiltSeconds, 0));
    chest->run(sequence(repeat(rocking, 2), delay(0.2f), call([this] {
                            playChestSound("box-open.mp3");
                            chest->setPicture(picture("gift-chest-box-open.png"));
                            showPrizeOverBox();
                        }),
                        scaleTo(0.1f, 1.15f), scaleTo(0.15f, 1), delay(0.75f),
                        call([this] { offerDoubleClaim(); })));
}

void LuckyGiftsPanel::showPrizeOverBox() {
    constexpr Vec2 inBox{0, 20};
    constexpr float riseSeconds = 0.45f, firstScale = 0.4f, lastScale = 2.2f;
    prize = canvas->picture(pictureOf(prizes[prizeIndex].resource), {chestPlace + inBox});
    prize->setScale(firstScale);
    prize->run(together(easeBackOut(moveTo(riseSeconds, {})), easeBackOut(scaleTo(riseSeconds, lastScale))));
}

void LuckyGiftsPanel::offerDoubleClaim() {
    prize->removeFromParent();
    auto* claim = RewardDoubleClaimPanel::create(prizes[prizeIndex].resource, prizes[prizeIndex].amount);
    if (!claim) return RewardDoubleClaimDelegateCallBack();  // a reveal has already shown the prize
    claim->delegate = this;
    showOnHud(claim, z());
    for (const auto& [resource, bar] : bars) bar->setVisible(false);  // the claim panel has its own bars
}

void LuckyGiftsPanel::RewardDoubleClaimDelegateCallBack() {
    isSpinning = false;
    for (const auto& [resource, bar] : bars) bar->setVisible(true);
    showHeldAmounts();
    updatedSpinButton();
    PaymentGuard::protect(*gemButton);
    buttons->run(sequence(show(), moveTo(slideSeconds, buttonsPlace)));
    board->run(sequence(show(), moveTo(slideSeconds, boardPlace)));
    chest->setPicture(picture("gift-chest-box.png"));
}
