#include "game/activities/JigsawMainNode.h"

#include "engine/action/Action.h"
#include "engine/core/Numbers.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/sound/Sound.h"
#include "game/activities/JigsawBoard.h"
#include "game/activities/JigsawDragonList.h"
#include "game/activities/KeyTray.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalNotificationManager.h"
#include "game/app/LocalizationManager.h"
#include "game/app/NotificationTable.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/battlepass/RoyalPassUnlock.h"
#include "game/data/DBUserInfo.h"
#include "game/data/ProductData.h"
#include "game/goals/Goal.h"
#include "game/market/BuyProductPopUp.h"
#include "game/market/ProductUpdate.h"
#include "game/park/GameHud.h"
#include "game/park/GameNode.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/store/InAppUnit.h"
#include "game/store/PackOffer.h"
#include "game/ui/FeedbackHelper.h"
#include "game/ui/MinigameEffects.h"
#include "game/ui/PaymentGuard.h"

namespace {

struct Layout {
    Vec2 board;
    float boardScale;
    Vec2 controls;
    float controlsScale;
};
constexpr Layout small{{0, 52}, 0.76f, {0, -152}, 0.9f}, full{{0, 112}, 0.93f, {0, -130}, 1};

constexpr Size windowSize{610, 640};
constexpr uint8_t dimOpacity = 192;
constexpr Vec2 ribbonPlace{0, 318}, windowClose{-268, 290};
constexpr TextPlace ribbonTitle{{0, 334}, 40, {280, 0}}, subtitle{{0, 252}, 26, {440, 0}};

constexpr Vec2 platePlace{0, 366}, gemsInset{116, 40};
// On tall windows the list gets part of the additional height.
constexpr float listTop = -230, largestList = 330, listShare = 0.3f;
constexpr float gemsBarScale = 1.25f;
constexpr PicturePlace gemsIcon{{-66, 0}, 36};
constexpr TextPlace gemsAmount{{10, 1}, 19, {110, 0}};
constexpr TextPlace powerText{{}, 28, {}, HAlign::left};

// Relative to the origin of `controls`.
constexpr float sideBySideX = 140, buttonY = -60, keysScale = 0.75f, laterX = 135;
constexpr TextPlace claimsCount{{0, 1}, 22}, timeText{{0, 0}, 20, {230, 0}};
constexpr TextPlace pieceCount{{-88, 2}, 30}, priceText{{8, 2}, 32, {100, 0}};
constexpr PicturePlace pieceSign{{-60, 2}, 34}, priceGem{{82, 2}};

constexpr int keyFeedback = 3, firstOfferLevel = 5;
constexpr float bannerSeconds = 0.6f;
constexpr RisingNotice::Look notice{{255, 255, 0}, 30, 0, 150, 1.5f};

std::string picture(std::string_view name) {
    return imagesMinigameJigsawPath + std::string(name);
}

int keysForVideo() {
    const int type = TagManager::getJigsawKeysAmountType();
    return type == 1 || type == 2 ? type : JigsawRules::maxFreeClaims;
}

int gemsHeld() {
    return Resources::sharedManager()->amountOfResource(ResourceId::bucks);
}

}  // namespace

void JigsawMainNode::open() {
    GameApplication::sharedApplication()->jigsawAutoOpened = false;
    showOnHud(create(), PanelZ::hub);
}

bool JigsawMainNode::init() {
    if (!initBoard()) return false;
    Goal::sharedManager()->removeGoalAssistence(false);
    application->gameNode->objectIsCulling(true);
    popUp = application->jigsawAutoOpened;
    keysMode = !popUp && TagManager::getJigsawClaimType() == 1;
    beginVisit();

    popUp ? loadPopUp() : loadFullScreen();
    const Layout& layout = popUp ? small : full;
    board = canvas->add(JigsawBoard::create(*this), layout.board);
    board->setScale(layout.boardScale);
    if (!popUp) board->makeInteractive([this](int index) { itemsClaimCallBack(index); });
    controls = &DesignCanvas::within(*canvas, layout.controls);
    controls->setScale(layout.controlsScale);
    loadOutlets();
    updateTimeLabel();
    schedule(&JigsawMainNode::updateTimeLabel, 1);

    sendEvent(popUp ? "gaeJigsawMainNode_Popup" : "gaeJigsawMainNode_Button");
    PLOMFirebaseManager::setCurrentScreen("Jigsaw", popUp ? "JigsawPopup" : "JigsawMainNode");
    PLOMNetworking::getInstance()->sendCustomEvent("jigsaw");
    return true;
}

void JigsawMainNode::loadPopUp() {
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    window = canvas->picture(picture("bg-sub-window-3.png"));
    window->setSize(windowSize);
    canvas->picture(picture("ribbon.png"), {ribbonPlace});
    canvas->text("Jigsaw", ribbonTitle);
    canvas->text(localized("Daily %@ Discovery", application->gameKind), subtitle);
    canvas->button({.name = "close", .picture = std::string(crossPicture), .at = windowClose},
                   [this] { crossCallBack(nullptr); });
}

void JigsawMainNode::loadFullScreen() {
    loadBackground(picture("claim_background.png"));
    canvas->picture(picture("days.png"), {platePlace});
    loadResourceBarAtRight();
    loadCrossButton();
    if (TagManager::getJigsawDetailsEnable() == 1) loadAllProduct();
}

void JigsawMainNode::loadResourceBarAtRight() {
    ImageItem* bar = addButton(*this,
                               {.name = "gems",
                                .picture = imagesResourceBarPath + "health-progress-bar-back.png",
                                .at = Vec2{panelSize.width, panelSize.height} - gemsInset * deviceScale(),
                                .scale = scaled(gemsBarScale)},
                               [] {
                                   if (!TagManager::isStoreOpen()) return;
                                   Sound::playEffect(imagesMinigameJigsawSoundsPath + "resource-tab.mp3");
                                   loadStorePanel(Panel::gemStore);
                               });
    DesignCanvas& face = DesignCanvas::within(*bar, bar->middle(), 1);
    face.picture(imagesResourceBarPath + "health-score-bar.png", gemsIcon);
    gemsLabel = face.text("", gemsAmount);
}

void JigsawMainNode::loadAllProduct() {
    const auto placeDragon = [this](const ProductData::Pointer& dragon) {
        close();
        ProductUpdate::open(dragon);
        sendEvent("gaeJigsawMainNode_PlaceInHabitate");
    };
    const float spare = panelSize.height / canvas->scale() - design.height;
    const float height = std::min(JigsawDragonList::minHeight + listShare * spare, largestList);
    canvas->add(JigsawDragonList::create(getJigsawCurrentProductListIndex(), height, placeDragon),
                {0, listTop - height / 2}, 1);
    // Everything above the list stays centred.
    canvas->setY(canvas->y() + (height - JigsawDragonList::minHeight) / 2 * canvas->scale());
}

void JigsawMainNode::loadOutlets() {
    timeBar = &DesignCanvas::within(*controls, {keysMode ? 0 : sideBySideX, 0});
    timeBar->picture(picture("jigsaw-time-bar.png"));
    timeLabel = timeBar->darkText("", timeText);
    keysMode ? loadKeys() : loadClaimButton();
}

void JigsawMainNode::loadClaimButton() {
    DesignCanvas& claims = DesignCanvas::within(*controls, {});
    claims.setScale(0.9f);
    claimsBar = claims.bar(picture("jigsaw-progress-bar-bg.png"), picture("jigsaw-progress-bar.png"), {}, 0);
    claimsLabel = claims.text("", claimsCount);

    claimButton = controls->button({.name = "claim",
                                    .picture = picture("claim.png"),
                                    .title = "Claim",
                                    .titleSize = 36,
                                    .at = {0, buttonY}},
                                   [this] { claimBtnCallBack(getCurrentJigsawPieceClaimIndex()); });
    claimLabel = claimButton->child<Label>("lblTitle");
    priceFace = &DesignCanvas::within(*claimButton, claimButton->middle(), 1);
    priceFace->text("1", pieceCount);
    priceFace->picture(picture("claim_piece_sign.png"), pieceSign)->setOpacity(dimOpacity);
    priceFace->text(localized("for %@", claimPrice), priceText);
    priceFace->picture(picture("decor-bucks.png"), priceGem);
    priceFace->setVisible(false);
    laterButton = controls->button(
        {.name = "later", .picture = picture("claim.png"), .title = "Try Later", .at = {laterX, buttonY}},
        [this] { crossCallBack(nullptr); });
}

void JigsawMainNode::loadKeys() {
    const int keys = keysForVideo();
    const std::string suffix = keys == maxFreeClaims ? "" : "-" + std::to_string(keys);
    watchAdsButton = controls->button(
        {.name = "watch", .picture = picture("btn-jigsaw-watch-ads" + suffix + ".png"), .at = {0, buttonY}},
        [this] { watchAds(); });
    watchAdsButton->setScale(keysScale);
    keyTray = controls->add(KeyTray::create(picture("jigsaw-unlocked-key.png")), {0, buttonY});
    keyTray->setScale(keysScale);
    keyTray->whenTapped([this] { itemsClaimCallBack(getRandomJigsawPieceClaimIndex()); });
}

void JigsawMainNode::updateTimeLabel(float) {
    earnFreeClaim();
    updateOutlets();
}

void JigsawMainNode::updateOutlets() {
    if (gemsLabel) gemsLabel->setText(gemsText(gemsHeld()));
    timeBar->setVisible(freeClaimsLeft < maxFreeClaims && freeClaim.startTime() != 0);
    timeLabel->setText(timeFormatter(freeClaim.secondsLeft()));
    const bool needsMoreClaims = freeClaimsLeft < 1 && !pictureCompleted;
    if (keysMode) {
        keyTray->showKeys(freeClaimsLeft);
        watchAdsButton->setVisible(needsMoreClaims);
        return;
    }
    claimsBar->parent()->setX(timeBar->visible() ? -sideBySideX : 0);
    claimsBar->setPercentage(percentageOf(freeClaimsLeft, maxFreeClaims));
    claimsLabel->setText(std::to_string(freeClaimsLeft) + "/" + std::to_string(maxFreeClaims));
    claimLabel->setVisible(!needsMoreClaims);
    if (needsMoreClaims && !priceFace->visible()) PaymentGuard::protect(*claimButton);
    priceFace->setVisible(needsMoreClaims);
    laterButton->setVisible(needsMoreClaims && popUp);
    claimButton->setX(laterButton->visible() ? -laterX : 0);
    claimButton->setEnabled(!pictureCompleted);
}

std::string JigsawMainNode::timeFormatter(int seconds) {
    if (seconds < 60) return localized("1 claim in %@ s", seconds);
    std::string clock = getShortClockTimeString(seconds);
    if (clock.starts_with('0')) clock.erase(0, 1);
    return localized("1 claim in %@", clock);
}

std::string JigsawMainNode::gemsText(int gems) {
    if (gems < 10'000) return std::to_string(gems);
    const bool isMillions = gems >= 10'000'000;
    const int thousandths = isMillions ? gems / 1000 : gems;
    std::string text = numberText(thousandths / 1000.0);
    if (const size_t point = text.find('.'); point != std::string::npos)
        text.replace(point, 1, localizedAs(". (decimals)", "."));
    return text + (isMillions ? " M" : " K");
}

Node* JigsawMainNode::loadPowerInfo(std::string_view image, int power) {
    Node* info = Node::create();
    DesignCanvas& face = DesignCanvas::within(*info, {});
    face.picture(image)->setVisible(false);
    face.text(localized("PWR:") + " " + std::to_string(power), powerText);
    return info;
}

// --- claims ---

void JigsawMainNode::itemsClaimCallBack(int index) {
    if (!boardReady || pictureCompleted) return;
    playChestSound("tap-reward.mp3");
    if (!canClaimJigsawPieceIndex(index))
        index = keysMode ? getRandomJigsawPieceClaimIndex() : getCurrentJigsawPieceClaimIndex();
    if (!keysMode || freeClaimsLeft > 0) claimBtnCallBack(index);
}

void JigsawMainNode::claimBtnCallBack(int index) {
    const bool isFree = freeClaimsLeft > 0;
    if (!isFree && (!PaymentGuard::allows(*claimButton) || TouchDispatcher::isRepeatedTap())) return;
    if (!isFree && gemsHeld() < claimPrice) return offerGems();
    const int claimsBefore = claimsThisVisit;
    if (!claim(index, popUp ? "ClaimWithGemsPopup" : "ClaimWithGems")) return;
    reportClaim(isFree, claimsBefore);
    LocalNotificationManager::addNewNotification(NotificationId::jigsaw, freeClaim.seconds);
    boardReady = false;
    updateOutlets();
    if (!keysMode) return showClaim(index);
    FeedbackHelper::giveHapticFeedback(keyFeedback);
    keyTray->unlockedKeyPressed(freeClaimsLeft, board->getItemPosition(index) - controls->position());
    run(sequence(delay(KeyTray::flightSeconds), call([this, index] { showClaim(index); })));
}

void JigsawMainNode::reportClaim(bool wasFree, int claimsBefore) const {
    const std::string place = popUp ? "Popup" : "MainNode", pieces = std::to_string(claimNumber);
    PLOMFirebaseManager::sendAnalyticsEvent(
        (wasFree ? "gaeJigsawPuzzleClaimFree" : "gaeJigsawPuzzleClaimWithGems") + place,
        "ClaimNumber " + pieces + "_objectCount_" + std::to_string(claimsBefore),
        "Level " + std::to_string(PlayerState::currentUser->level));
    if (pictureCompleted)
        PLOMFirebaseManager::sendAnalyticsEvent("gaeJigsawPuzzleReward" + place, std::to_string(productId()),
                                                "ClaimNumber_" + pieces);
}

void JigsawMainNode::showClaim(int index) {
    playSound("auto-reward-open.mp3");
    board->reveal(index);
    addStarBurst(*canvas, board->getItemPosition(index));
    const auto endAnimation = [this](float) {
        boardReady = true;
        if (pictureCompleted) showCompletion();
    };
    scheduleOnce("ready", endAnimation, JigsawBoard::revealSeconds);
}

void JigsawMainNode::showCompletion() {
    Sound::playEffect(imagesMinigameJigsawSoundsPath + "jigsaw-completed.mp3");
    controls->setVisible(false);
    Sprite* banner = canvas->picture(picture("jigsaw-completed-text.png"), {controls->position()});
    banner->setScale(0.5f);
    banner->run(sequence(scaleTo(0.15f, 1.05f), scaleTo(0.1f, 0.8f), scaleTo(0.1f, 0.9f),
                         delay(bannerSeconds), call([this] { close(); })));
}

void JigsawMainNode::offerGems() {
    if (RewardedVideo::isReady() || !TagManager::isStoreOpen())
        return RewardedVideo::openFreeGems("Jigsaw", this, [this] { updateOutlets(); });
    if (TagManager::getPackChestOfferType() == 1) return openPackOffer("Jigsaw", PackSection::resources);
    application->offerSourceTag = "Jigsaw";
    loadStorePanel(Panel::gemStore);
}

void JigsawMainNode::watchAds() {
    sendEvent("gaeJigsawKeys_AdsClick");
    RewardedVideo::show(this,
                        {.source = "JigsawKeys",
                         .event = "gaeJigsawKeys_AdsWatched",
                         .completedEvent = "gaeJigsawKeys_AdsWatchCompleted",
                         .notice = {notice, "Connect to internet for more keys.",
                                    "Video is not available right now. Please come back after a while."}},
                        [this] {
                            receiveKeys(keysForVideo());
                            playSound("auto-reward-open.mp3");
                            updateOutlets();
                        });
}

// --- closing ---

void JigsawMainNode::onTouchEnded(Touch* touch, Event*) {
    if (popUp && !pictureCompleted && !window->covers(touch->location())) crossCallBack(nullptr);
}

void JigsawMainNode::crossCallBack(MenuItem*) {
    if (popUp) offerPurchase();
    close();
}

void JigsawMainNode::offerPurchase() const {
    if (RoyalPassManager::isPassOfferedUnasked() &&
        !std::exchange(RoyalPassManager::sharedManager()->isUnlockOfferShown, true))
        return showOnHud(RoyalPassUnlock::create());
    if (!TagManager::isStoreOpen()) return;
    const int type = TagManager::getPopUpType();
    if ((type == 0 || type == 2) && PlayerState::currentUser->level >= firstOfferLevel &&
        BuyProductPopUp::isAnyKindMissing())
        loadStorePanel(Panel::dragonMarketPopUp);
    if (type == 3 && InAppUnit::isFirstTimePurchase()) loadStorePanel(Panel::firstPurchase);
}

void JigsawMainNode::onClose() {
    application->gameNode->objectIsCulling(false);
    application->jigsawAutoOpened = false;
    GameHud::loadDailyBonus();
    playSound("market-cross.mp3");
    if (pictureCompleted) loadStorePanel(Panel::rewardReveal);
}
