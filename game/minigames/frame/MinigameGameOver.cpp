#include "game/minigames/frame/MinigameGameOver.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "game/ads/InterStitialAdsManager.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/campaign/JumpChestPopUp.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/data/UnclaimedReward.h"
#include "game/minigames/frame/Minigame.h"
#include "game/minigames/frame/MinigamePacing.h"
#include "game/minigames/frame/PlayerSelection.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/FighterAnimation.h"
#include "game/ui/PaymentGuard.h"
#include "game/ui/ProductBody.h"
#include "game/ui/RewardBar.h"

namespace {

constexpr int coinsPerLevel = 1000, winsPerChest = 3;
constexpr StoredNumber crossCount{"Minigame_CrossCount", 1};

// Names with "Rise" are heights relative to the middle of the screen, but `winnerRise` is relative to
// `celebrationRise`.
constexpr float bannerRise = 260, celebrationRise = 175, pictureRise = 10, dialRise = 10, amountRise = -120,
                upperButtonRise = -240, lowerButtonRise = -350;
constexpr float lossRise = -100, titleSize = 72, titleRoom = 560, amountSize = 32, offerSize = 50,
                offerRoom = 150;
constexpr float bannerScale = 0.9f, celebrationScale = 0.95f, loserScale = 1.6f, titleOutline = 3,
                titleStart = 150;
constexpr Vec2 amountCoin{-90, 0}, amountText{10, 0};  // relative to the middle of the amount's plate
// `offerText` is relative to the middle of the video's button, and the icons are on both sides of it.
constexpr Vec2 offerText{0, 4}, offerToIcon{112, 0};
constexpr float filmScale = 0.9f, offerCoinWidth = 56, raysTurnSeconds = 10;
constexpr uint8_t raysOpacity = 204;
constexpr int celebrationFigure = 7615;
constexpr float winnerRise = 118, winnerScale = 1.8f, winnerMargin = 12, winnerDelay = 0.45f,
                winnerSeconds = 0.35f;
constexpr float dialScale = 1.25f, needleLength = 350, needleTip = 400, swingDegrees = 30,
                swingSeconds = 1.75f;
constexpr float slideSeconds = 0.5f, declineDelay = 2.5f, videoStartSeconds = 2;
constexpr float victorySeconds = 1.5f;  // time to see the victory before the chest opens

std::string endPanelPicture(std::string_view name) {
    return storePlayerSelectionGameOverPath + name;
}

void showInterstitial(const std::string& placement, const std::string& event) {
    if (InterStitialAdsManager::sharedManager()->showAds(placement))
        PLOMFirebaseManager::sendAnalyticsEvent(event);
}

int coinsOfWin() {
    return PlayerState::currentUser->level * coinsPerLevel;
}

}  // namespace

ResourceList MinigameGameOver::rewardOfWin() {
    return {ResourceId::coins, coinsOfWin()};
}

void MinigameGameOver::showCrossCallbackAd() {
    const int interval = TagManager::getMinigameCrossBtnAdInterval(), count = crossCount.get();
    if (interval != 0 && std::int64_t{count} - 1 == interval)
        showInterstitial("MinigameCrossAd", "gaeIdle_AllInterstitialShow_MinigameCrossAd");
    loadStorePanel(Panel::minigames);
    crossCount.set(interval < count ? crossCount.first : crossCount.next());
}

bool MinigameGameOver::init(bool won, MinigameId game) {
    if (!initWithTouch()) return false;
    setName("MinigameGameOver");
    id = game;
    loadBackground(endPanelPicture("bg-win-background-variant.png"));
    loadBanner();
    coinBar = RewardBar::addTo(*this, ResourceId::coins, 0);
    buttons = add(Node::create(), {}, 2);
    buttons->setName("panelMenu");
    won ? loadWin() : loadLoss();
    Minigame::playGameSound(won ? "game-win.mp3" : "game-lose.mp3");
    if (!PlayerSelection::isShownAtFirstSession()) PlayerSelection::updateShownAtFirstSession();
    return true;
}

void MinigameGameOver::loadBanner() {
    const float width = Stage::windowSize().width;
    Sprite* banner =
        add(Sprite::create(endPanelPicture("bg-win-midst-variant.png")), place(bannerRise) - Vec2{width, 0});
    banner->setScale(width / banner->size().width, scaled(bannerScale));
    banner->run(moveTo(slideSeconds, place(bannerRise)));
}

void MinigameGameOver::loadLoss() {
    Label* title = createLabel("GAME OVER", scaled(titleSize));
    title->setOutline(black, scaled(titleOutline));
    title->shrinkToFit({scaled(titleRoom), 0});
    add(title, {panelSize.width / 2, panelSize.height + scaled(titleStart)}, 1)
        ->run(moveTo(slideSeconds, place(bannerRise)));

    ProductBody* dragon = add(Minigame::createChosenDragon(DragonAge::young), place(lossRise), 1);
    dragon->setScale(scaled(loserScale));
    dragon->startNewAnimation(DragonSequence::resting);
    dragon->addShadow();

    addButton(*buttons,
              {.name = "retry",
               .picture = endPanelPicture("price-bg.png"),
               .title = "RETRY",
               .titleSize = 36,
               .at = place(upperButtonRise)},
              [this] { loadGamePanel(); });
    addButton(
        *buttons,
        {.name = "no-thanks", .picture = endPanelPicture("no-thanks.png"), .at = place(lowerButtonRise)},
        [this] { leave(); });
}

void MinigameGameOver::loadWin() {
    const int count = PlayerSelection::getMinigameProgress();
    isOddWin = count % 2 != 0;
    rewardAmount = coinsOfWin();

    auto* figure = FighterAnimation::create(celebrationFigure, 1, false, skeletalAnimationOtherPath);
    figure->setScale(scaled(celebrationScale));
    add(figure, place(celebrationRise), 1)->startNewAnimation(0);
    loadWinner();
    loadAmount();
    if (isOddWin) {
        loadCollect();
    } else {
        showRoulette();
        loadOfferButtons();
    }

    if (count % winsPerChest == 0 && TagManager::getChestPopupType() == 1) announceChest();
}

void MinigameGameOver::loadWinner() {
    ProductBody* dragon = Minigame::createChosenDragon(DragonAge::young);
    dragon->showCloseUp();
    dragon->startNewAnimation(DragonSequence::happy);
    Node* holder = add(Node::create(), place(celebrationRise + winnerRise), 1);
    holder->addChild(dragon);
    // Tall dragons are scaled down in low windows, so that their heads are visible.
    float height = 0;
    for (const Rect& part : dragon->shownParts())
        height = std::max(height, part.top() - holder->toWorld({}).y);
    const float room = panelSize.height - scaled(winnerMargin) - holder->y();
    const float scale = std::min(scaled(winnerScale), room / std::max(height, 1.f));
    holder->setScale(0);
    holder->run(sequence(delay(winnerDelay), easeBackOut(scaleTo(winnerSeconds, scale))));
}

// Hides the buttons until the chest opens, so that the player can't leave before.
void MinigameGameOver::announceChest() {
    buttons->setVisible(false);
    run(sequence(delay(victorySeconds), call([this] {
                     buttons->setVisible(true);
                     JumpChestPopUp::loadJumpChestPopUp(nullptr, JumpChestPopUp::CallFrom::minigame);
                 })));
}

void MinigameGameOver::loadAmount() {
    Sprite* box = add(Sprite::create(endPanelPicture("amount-bg.png")), place(amountRise), 2);
    box->setScale(deviceScale());
    box->add(Sprite::create(pictureOf(ResourceId::coins)), box->middle() + amountCoin);
    amountLabel =
        box->add(createLabel(getStringFromValue(rewardAmount), amountSize), box->middle() + amountText);
    amountLabel->setName("reward");
}

void MinigameGameOver::loadCollect() {
    Sprite* coins =
        add(Sprite::create(endPanelPicture("win-resource-coin-variant.png")), place(pictureRise), 1);
    coins->setScale(deviceScale());
    Sprite* rays =
        coins->add(Sprite::create(endPanelPicture("bg-win-resource-variant.png")), coins->middle(), -1);
    rays->setOpacity(raysOpacity);
    rays->run(forever(rotateBy(raysTurnSeconds, 360)));
    addButton(*buttons,
              {.name = "BtnClaim",
               .picture = imagesMinigameSpinWheelPath + "claimRewardRoulette.png",
               .title = "COLLECT",
               .titleSize = 42,
               .at = place((upperButtonRise + lowerButtonRise) / 2)},
              [this] { collect(); });
}

void MinigameGameOver::showRoulette() {
    Sprite* dial = add(Sprite::create(imagesMinigameSpinWheelPath + "roulette.png"), place(dialRise), 1);
    dial->setScale(scaled(dialScale));
    needle = dial->add(Node::create(), dial->middle() - Vec2{0, needleLength});
    needle->add(Sprite::create(imagesMinigameSpinWheelPath + "roulette_arrow.png"), {0, needleTip})
        ->setAnchor(0.5f, 1);
    needle->setRotation(-swingDegrees);
    needle->run(
        forever(sequence(rotateTo(swingSeconds, swingDegrees), rotateTo(swingSeconds, -swingDegrees))));
    schedule(&MinigameGameOver::rouletteAnimation);
}

void MinigameGameOver::loadOfferButtons() {
    Node* video = addButton(*buttons,
                            {.name = "BtnClaim2x",
                             .picture = imagesMinigameSpinWheelPath + "claimRewardRoulette.png",
                             .at = place(upperButtonRise)},
                            [this] { watchVideo(); });
    const Vec2 middle = video->middle() + offerText;
    video->add(Sprite::create(imagesMinigameSpinWheelPath + "claimAdIconRoulette.png"), middle - offerToIcon)
        ->setScale(filmScale);
    fitWidth(*video->add(Sprite::create(pictureOf(ResourceId::coins)), middle + offerToIcon), offerCoinWidth);
    offerLabel = video->add(createLabel("", offerSize), middle);
    offerLabel->setName("lblCLAIM2x");
    addLabelOutline(offerLabel.get());
    PaymentGuard::protect(*video);  // protects players who still tap in the game from starting a video
    rouletteAnimation(0);

    Node* decline = addButton(*buttons,
                              {.name = "BtnClaim",
                               .picture = fightWinLoosePath + "no-thanks-back.png",
                               .title = localized("%@ is enough", rewardAmount),
                               .titleSize = 40,
                               .at = place(lowerButtonRise)},
                              [this] { collect(); });
    decline->setVisible(false);
    decline->run(sequence(delay(declineDelay), show()));
}

int MinigameGameOver::factorOfNeedle() const {
    return MinigamePacing::getBlockForAngle(needle->rotation());
}

void MinigameGameOver::rouletteAnimation(float) {
    const std::string text = std::to_string(rewardAmount * factorOfNeedle());
    if (text == offerLabel->text()) return;
    offerLabel->setText(text);
    offerLabel->shrinkToFit({offerRoom, 0});
}

void MinigameGameOver::collect() {
    if (!claimReward(1, [this] { showInterstitialAd(); })) return;
    PLOMFirebaseManager::sendAnalyticsEvent("MiniGameNoThanksClicked");
    if (!needle) return;
    needle->pause();
    needle->setVisible(false);
}

void MinigameGameOver::watchVideo() {
    using namespace RewardedVideo;
    if (!PaymentGuard::allows(*offerLabel->parent())) return;
    needle->pause();
    PLOMFirebaseManager::sendAnalyticsEvent("MiniGamedoubleRewBtnClicked");
    const Offer offer{.source = "MinigameGameOver",
                      .event = "MiniGamedoubleRewShow",
                      .rewardTiming = RewardTiming::onEveryClose,
                      .otherwise = Otherwise::ownVideo};
    if (RewardedVideo::show(this, offer, [this] { provideContentForViewAdd(); }) == Shown::nothing)
        return needle->resume();
    // A failed or cancelled video isn't reported, so the buttons come back after a moment, behind the video.
    buttons->setVisible(false);
    scheduleOnce("buttons", [this](float) { buttons->setVisible(!claimed); }, videoStartSeconds);
}

void MinigameGameOver::provideContentForViewAdd() {
    const int factor = factorOfNeedle();
    if (!claimReward(factor, [this] { leave(); })) return;
    PLOMFirebaseManager::sendAnalyticsEvent("MiniGamedoubleRewComplete");
    amountLabel->setText(std::to_string(rewardAmount * factor));
    loadCrossButton();
}

bool MinigameGameOver::claimReward(int factor, std::function<void()> counted) {
    if (claimed || !UnclaimedReward::claim(factor)) return false;
    claimed = true;
    buttons->setVisible(false);
    coinBar->receive(place(0), std::move(counted));
    return true;
}

void MinigameGameOver::showInterstitialAd() {
    if (isOddWin && MinigamePacing::isInterstitialDue(PlayerSelection::getMinigameProgress(),
                                                      TagManager::getMinigameAdInterval()))
        showInterstitial("Minigame", "gaeIdle_AllInterstitialShow_MinigameGameOver");
    leave();
}

void MinigameGameOver::loadGamePanel() {
    close();
    PlayerSelection::loadMinigame(id);
}

void MinigameGameOver::crossCallBack(MenuItem*) {
    playSound("market-cross.mp3");
    leave();
}

void MinigameGameOver::leave() {
    close();
    if (!MinigamePacing::leadsToIsland(PlayerSelection::getMinigameProgress(),
                                       TagManager::minigameHomeInterval()))
        loadStorePanel(Panel::minigames);
}
