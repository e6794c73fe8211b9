#include "game/activities/PGBoard.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "game/activities/BoardHudButtons.h"
#include "game/activities/KeyTray.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/data/DBUserInfo.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/ui/AlertView.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/FeedbackHelper.h"
#include "game/ui/MinigameEffects.h"
#include "game/ui/PaymentGuard.h"
#include "game/ui/ProductBody.h"

namespace {

struct Caller {
    const char *openEvent, *screen, *adSource;
};
// Indexed by CallFrom.
constexpr Caller callers[] = {
    {nullptr, nullptr, "PGBoard"},
    {"gaeBJBestReward_Open_GameHud", "GameHud_BestReward", "PGBoard_GameHud"},
    {"gaeBJBestReward_Open_BJ", "Jump", "PGBoard_BJ"},
    {"gaeBJBestReward_Open_DailyTask", "DailyTask", "PGBoard_Daily"},
    {"gaeBJBestReward_Open_CampaignBattle", "Battle_Campaign", "PGBoard_CampBtl"},
    {"gaeBJBestReward_Open_BallJumpGameEnd", "BallJumpGameEnd", "PGBoard_BJGameEnd"},
    {nullptr, nullptr, "PGBoard_WaveWarBtl"}};

constexpr int boardZ = 5, openingFeedback = 3;
constexpr PicturePlace banner{{0, 228}, 440};
constexpr Vec2 dragonFoot{0, 272}, gridMiddle{0, -76}, chestDistance{181, 164};
constexpr float dragonScale = 0.85f, chestScale = 0.92f;
constexpr PicturePlace lock{{0, -14}}, videoMark{{-56, 52}}, dragonFace{{0, -6}, 130}, prizeIcon{{0, 8}, 70};
constexpr TextPlace prizeAmount{{0, -46}, 30, {120, 0}};
constexpr float waveSeconds = 0.08f, lidSeconds = 0.5f;
// Start of the flying resource icons, relative to the chest's centre. It is above the amount, so that they
// don't hide it.
constexpr Vec2 iconOfLargePrize{0, 30};
constexpr float prizeGrowth = 1.8f, growSeconds = 0.2f, prizeSeconds = 0.4f;
constexpr float farthestLargePrize = 150;  // from the panel's centre; further out it would be cut off
constexpr float breathSeconds = 0.4f, breathDepth = 0.05f, breathPause = 2;  // animation of a closed chest

constexpr Vec2 rowPlace{0, -412};
constexpr float rowScale = 0.9f, entranceSeconds = 0.5f;
constexpr TextPlace selectHint{{0, 70}, 36, {500, 0}}, waitingText{{22, 0}, 30, {220, 0}};
constexpr TextPlace freeKeyText{{0, 0}, 22, {230, 0}};
constexpr Vec2 freeKeyPlace{0, 72}, spinnerPlace{-118, 0};
constexpr RisingNotice::Look notice{{255, 255, 0}, 30, -265, 125, 1};

std::string picture(std::string_view name) {
    return imagesMinigamePuzzleGamePath + std::string(name);
}

Vec2 getItemPosition(int chest) {
    return gridMiddle + Vec2{chestDistance.x * (chest % 3 - 1), chestDistance.y * (1 - chest / 3)};
}

int keysForVideo() {
    const int type = TagManager::getPGBoardKeysAmountType();
    return type == 1 || type == 2 ? type : ChestKeys::maxKeys;
}

// How long the video button stays hidden while no video is ready.
int waitingSeconds() {
    const int type = TagManager::getPGBoardCoolDownEnableType();
    return type < 1 ? 0 : type == 1 ? 5 : type == 2 ? 3 : 10;
}

}  // namespace

void PGBoard::loadPGBoardPanel(CallFrom from) {
    callFrom = from;
    showOnHud(create(), boardZ);
}

bool PGBoard::init() {
    if (!initBoard()) return false;
    loadBackground(picture("puzzle-game-bg.png"));
    loadCrossButton();
    deal.emplace(PlayerState::currentUser->level);
    if (isFreeClaimEnabled()) creditFreeKey();
    loadBestReward();
    loadAllItems();
    loadWatchAdsBtn();
    loadFreeKeyBar();
    loadUnlockedKeys();
    loadScoreBar({ResourceId::coins, ResourceId::foods, ResourceId::bucks});
    loadAnimation();

    if (const Caller& caller = callers[static_cast<int>(callFrom)]; caller.openEvent) {
        sendEvent(caller.openEvent);
        PLOMFirebaseManager::setCurrentScreen(caller.screen, "PGBoard");
    }
    PLOMNetworking::getInstance()->sendCustomEvent("pgboard");
    return true;
}

void PGBoard::onClose() {
    if (callFrom == CallFrom::ballShop) loadStorePanel(Panel::ballShop);
    if (openingChest && openedPrizes[*openingChest]->resource == ChestDeal::dragon)
        loadStorePanel(Panel::rewardReveal);
}

void PGBoard::loadBestReward() {
    canvas->picture(picture("puzzle-game-banner.png"), banner);
    ProductBody* body =
        canvas->add(ProductBody::create(deal->rewardProductId, DragonAge::adult, false), dragonFoot);
    body->setScale(dragonScale);
    body->startNewAnimation(DragonSequence::resting);
    body->addShadow();
}

// --- the chests ---

void PGBoard::loadAllItems() {
    if (gridNode) gridNode->removeFromParent();
    gridNode = &DesignCanvas::within(*canvas, {});
    int closedChests = 0;
    for (int chest = 0; chest < ChestDeal::chestCount; ++chest) loadChest(chest, closedChests);
}

void PGBoard::loadChest(int chest, int& closedChests) {
    const std::optional<Prize>& prize = openedPrizes[chest];
    ImageItem* button = gridNode->button(
        {.name = "chest-" + std::to_string(chest),
         .picture = picture(prize ? "puzzle-game-slot-collected.png" : "puzzle-game-slot.png"),
         .at = getItemPosition(chest)},
        [this, chest] { itemsCallback(chest); });
    button->setScale(chestScale);
    chestButtons[chest] = button;
    DesignCanvas& face = DesignCanvas::within(*button, button->middle(), 1);
    face.setTintsChildren(true);
    if (!prize) {
        Sprite* icon = face.picture(picture("puzzle-game-locked-icon.png"), lock);
        icon->run(sequence(delay(waveSeconds * ++closedChests),
                           forever(sequence(scaleTo(breathSeconds, 1 - breathDepth),
                                            scaleTo(breathSeconds, 1 + breathDepth), delay(breathPause)))));
        icon->setName("closed-chest");
        lockIcons[chest] = icon;
        if (getUnlockedKeysAmount() < 1) face.picture(picture("puzzle-game-slot-vdo-icon.png"), videoMark);
    } else if (prize->resource == ChestDeal::dragon) {
        face.picture(
            skeletalAnimationAnimalFrontFacePath + "pi" + std::to_string(deal->rewardProductId) + "b.png",
            dragonFace);
    } else {
        face.picture(pictureOf(prize->resource), prizeIcon);
        face.text(getStringFromValue(prize->amount), prizeAmount);
    }
}

void PGBoard::itemsCallback(int chest) {
    if (openedPrizes[chest] || openingChest || !PaymentGuard::allows(*chestButtons[chest])) return;
    playChestSound("tap-reward.mp3");
    const int keys = getUnlockedKeysAmount();
    if (keys < 1) return adsCoolDownSeconds < 1 ? watchAds() : showNoVideoNotice();
    openedPrizes[chest] = deal->openChest();
    if (!openedPrizes[chest]) return;

    openingChest = chest;
    FeedbackHelper::giveHapticFeedback(openingFeedback);
    sendEvent("gaeBJBestReward_ItemClicked");
    if (openedPrizes[chest]->resource == ChestDeal::dragon) {
        playSound("boxOpen.mp3");
        sendEvent("gaeBJBestReward_BestItemClicked");
    }
    keyTray->unlockedKeyPressed(keys - 1, keyRow->toParent().inverse().apply(getItemPosition(chest)));
    loadUnlockedKeys();
    run(sequence(delay(KeyTray::flightSeconds), call([this, chest] { openLid(chest); }), delay(lidSeconds),
                 call([this, chest] { itemsCollected(chest); })));
}

void PGBoard::openLid(int chest) {
    Sprite& icon = *lockIcons[chest];
    icon.setPicture(picture("puzzle-game-open-box-icon.png"));
    playChestSound("box-open.mp3");
    addStarBurst(icon, icon.middle());
}

void PGBoard::itemsCollected(int chest) {
    openingChest.reset();
    loadAllItems();
    if (getUnlockedKeysAmount() < 1) protectClosedChests();
    if (openedPrizes[chest]->resource == ChestDeal::dragon) return loadStorePanel(Panel::rewardReveal);
    showPrizeLarge(chest);
    flyPrize(openedPrizes[chest]->resource, getItemPosition(chest) + iconOfLargePrize);
}

// Protects players who tap the next chest after their last key from starting a video.
void PGBoard::protectClosedChests() {
    for (int chest = 0; chest < ChestDeal::chestCount; ++chest)
        if (!openedPrizes[chest]) PaymentGuard::protect(*chestButtons[chest]);
}

// Enlarges the prize until it can be read, without blocking taps on the chests below it.
void PGBoard::showPrizeLarge(int chest) {
    ImageItem& button = *chestButtons[chest];
    auto& menu = static_cast<Menu&>(*button.parent());
    menu.setEnabled(false);
    menu.setZ(1);
    const float column = getItemPosition(chest).x;
    const Vec2 inwards{std::clamp(column, -farthestLargePrize, farthestLargePrize) - column, 0};
    button.run(
        sequence(together(easeBackOut(scaleTo(growSeconds, prizeGrowth)), moveBy(growSeconds, inwards)),
                 delay(prizeSeconds),
                 together(scaleTo(growSeconds, chestScale), moveBy(growSeconds, Vec2{} - inwards)),
                 call([&menu] { menu.setZ(0); })));
}

// --- below the chests: the keys, or ways to get more ---

void PGBoard::loadWatchAdsBtn() {
    keyRow = &DesignCanvas::within(*canvas, rowPlace, 1);
    keyRow->setScale(rowScale);
    keyTray = keyRow->add(KeyTray::create(picture("puzzle-game-unlocked-key.png")), {});
    DesignCanvas::within(*keyTray, {}).text("Select a Chest", selectHint);

    watchAdsButton = keyRow->button({.name = "watch", .picture = picture("btn-puzzle-game-watch-ads.png")},
                                    [this] { watchAds(); });
    if (offersOwnVideo()) sendEvent("gaeBJBestReward_AdGetOneKeyLoaded");

    const bool toShop = callFrom == CallFrom::ballShop;
    finishButton = keyRow->button({.name = "finish",
                                   .picture = picture("btn-rect-cir-green-nor.png"),
                                   .title = toShop ? localized("Unlock %@", application->gameKind) : "OK",
                                   .titleSize = toShop ? 40.f : 52.f},
                                  [this] { close(); });

    waitingButton = keyRow->button({.name = "waiting", .picture = picture("puzzle-game-unlocked-bg.png")},
                                   [this] { showNoVideoNotice(); });
    DesignCanvas& face = DesignCanvas::within(*waitingButton, waitingButton->middle(), 1);
    face.picture(buttonAdsLoadingPath + "icon-loading-dot-circle.png", {spinnerPlace})
        ->run(forever(rotateBy(1, 90)));
    adsLoadingLabel = face.text("", waitingText);
}

void PGBoard::loadFreeKeyBar() {
    DesignCanvas& bar = DesignCanvas::within(*keyRow, freeKeyPlace);
    freeKeyBar = &bar;
    bar.picture(imagesMinigameJigsawPath + "jigsaw-time-bar.png");
    const auto timeFormatter = [](int seconds) {
        return localized("1 key in %@", BoardHudButton::timeFormatter(seconds));
    };
    freeKeyLabel = bar.text(CountdownLabel::create(freeKeyText.size, timeFormatter), freeKeyText);
    freeKeyLabel->setOutline({}, 0);
    freeKeyLabel->setTextColor(black);
}

void PGBoard::loadAnimation() {
    if (TagManager::isPGBoardAnimationEnabled() == 0) return;
    keyRow->setY(-panelSize.height / canvas->scale());
    keyRow->run(moveTo(entranceSeconds, rowPlace));
}

void PGBoard::loadUnlockedKeys() {
    const bool isComplete = deal->isCollectCompleted();
    const int keys = getUnlockedKeysAmount();
    keyTray->showKeys(isComplete ? 0 : keys);
    finishButton->setVisible(isComplete);
    watchAdsButton->setVisible(false);
    waitingButton->setVisible(false);
    unschedule(&PGBoard::updateAdsLoadingTime);
    updateFreeKeyBar();
    if (isComplete) return sendEvent("gaeBJBestReward_AllItemsCollected");
    if (keys > 0) return;
    adsCoolDownSeconds = waitingSeconds();
    schedule(&PGBoard::updateAdsLoadingTime, 1);
    showWatchAdsBtn();
}

void PGBoard::showWatchAdsBtn() {
    if (RewardedVideo::isReady()) adsCoolDownSeconds = 0;
    waitingButton->setVisible(adsCoolDownSeconds > 0);
    adsLoadingLabel->setText(localized("Available In %@", getProgressTimeString(adsCoolDownSeconds)));
    watchAdsButton->setVisible(adsCoolDownSeconds == 0);
    const int keys = offersOwnVideo() ? 1 : keysForVideo();
    watchAdsButton->setNormalPicture(Sprite::create(picture(keys == 1   ? "btn-puzzle-game-watch-ads-one.png"
                                                            : keys == 2 ? "btn-puzzle-game-watch-ads-two.png"
                                                                        : "btn-puzzle-game-watch-ads.png")));
}

// Continues after the countdown, so that the button always shows the number of keys that a tap gives.
void PGBoard::updateAdsLoadingTime(float) {
    adsCoolDownSeconds = std::max(adsCoolDownSeconds - 1, 0);
    showWatchAdsBtn();
}

void PGBoard::updateFreeKeyBar() {
    freeKeyBar->setVisible(isFreeClaimEnabled() && getUnlockedKeysAmount() < 1 &&
                           !deal->isCollectCompleted());
    if (!freeKeyBar->visible()) return freeKeyLabel->stop();
    freeKeyLabel->runUntil(freeKey.endTime(), [this] {
        creditFreeKey();
        loadUnlockedKeys();
        if (!openingChest) loadAllItems();
    });
}

int PGBoard::getFreeKeyRemainingTime() {
    const int left = isFreeClaimEnabled() ? getPGBoardFreeKeyRemainingTime() : 0;
    return left > 0 ? freeKey.seconds - left : 0;
}

bool PGBoard::offersOwnVideo() const {
    return TagManager::getPGBoardNoInternetType() == 1 && !RewardedVideo::isReady();
}

void PGBoard::showNoVideoNotice() {
    RewardedVideo::showUnavailableNotice(this, {.look = notice});
}

void PGBoard::watchAds() {
    sendEvent(callFrom == CallFrom::ballJumpEnd ? "gaeBJBestReward_BJGEPGAdwatchclicked"
                                                : "gaeBJBestReward_AdsWatchClicked");
    if (offersOwnVideo()) sendEvent("gaeBJBestReward_AdGetOneKeyWatched");
    if (offersOwnVideo() || RewardedVideo::isReady()) return showVideo();

    sendEvent("gaeBJBestReward_AdAlertGet1Key");
    const auto accept = [this] {
        sendEvent("gaeBJBestReward_AdAlertGet1keyviwd");
        showVideo();
    };
    showAlert("WATCH AD",
              RewardedVideo::isOnline() ? "Watch a short video & get 1 key."
                                        : "Connect to internet for more rewards.",
              {{"Get 1 Key", accept}}, this);
}

void PGBoard::showVideo() {
    const std::string events =
        callFrom == CallFrom::ballJumpEnd ? "gaeBJBestReward_BJGEPG" : "gaeBJBestReward_";
    RewardedVideo::show(this,
                        {.source = callers[static_cast<int>(callFrom)].adSource,
                         .event = events + "AdsWatched",
                         .completedEvent = events + "AdWatchCompleted",
                         .otherwise = RewardedVideo::Otherwise::ownVideo,
                         .notice = {.look = notice},
                         .ownSource = "PGBOARDOWNAD",
                         .ownReward = [this] { receiveKeys(1); }},
                        [this] { receiveKeys(keysForVideo()); });
}

void PGBoard::receiveKeys(int keys) {
    if (!changeKeys(keys)) return;
    loadUnlockedKeys();
    if (!openingChest) loadAllItems();
}
