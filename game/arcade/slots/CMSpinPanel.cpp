#include "game/arcade/slots/CMSpinPanel.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/files/Settings.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/sound/Sound.h"
#include "game/ads/AdMobController.h"
#include "game/ads/FBANManager.h"
#include "game/ads/InterstitialSlot.h"
#include "game/ads/RewardedVideo.h"
#include "game/ads/VideoAdsManager.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/arcade/slots/CMAdsWatchPanel.h"
#include "game/arcade/slots/CMSlotMachine.h"
#include "game/arcade/slots/CMSpinShortPanel.h"
#include "game/arcade/slots/CollectionCoinsNode.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/ui/AlertView.h"

namespace {

using Kind = SlotReward::Kind;

// The machine is scaled to fit below the resource bars. The places are relative to its centre.
constexpr Size design{620, 830};
constexpr float barsHeight = 84, barScale = 1.1f, barInset = 10, barGap = 24, barDrop = 42;
constexpr TextPlace rewardPlace{{0, -105}, 44, {300, 0}};
constexpr Vec2 counterPlace{0, -178}, extraSpinsPlace{0, 100};
constexpr Vec2 timeBarPlace{0, -44}, spinButtonPlace{0, -122};  // relative to the counter
constexpr int aboveMachineZ = 10;

constexpr const char* spinsMadeKey = "numberOfSpin";
constexpr int spinsForVideo = 3;
constexpr float extraSpinsSeconds = 1.1f, interstitialDelay = 1;

int playSlotSound(const std::string& name, bool loop = false) {
    return playSound("CoinSlots/" + name, loop);
}

int resourceOf(const SlotReward& reward) {
    return reward.kind == Kind::gems ? ResourceId::bucks : ResourceId::foods;
}

CMSpinController::Setup counterSetup() {
    return {.rules = SpinStock::ofSlotMachine,
            .buttonMode = CMSpinController::ButtonMode::withLongPress,
            .mayAutoSpin = true,
            .progressBackgroundImage = imagesCoinSlotsPath + "coin-slots-progress-bar-bg.png",
            .progressFillImage = imagesCoinSlotsPath + "coin-slots-progress-bar-orange.png",
            .timeBarImage = imagesCoinSlotsPath + "coin-slots-time-bar.png",
            .timeBarPosition = timeBarPlace,
            .spinButtonPosition = spinButtonPlace};
}

// The number of flying icons.
int getCoinAnimationAmountFromRewardAmount(int amount) {
    constexpr int steps[] = {1000, 5000, 10'000, 20'000};
    return 10 * (1 + static_cast<int>(
                         std::ranges::count_if(steps, [amount](int step) { return amount >= step; })));
}

}  // namespace

bool CMSpinPanel::init() {
    if (!initWithTouch()) return false;
    newItems = TagManager::getCMSpinItemsType() == 1;
    loadBackground(imagesCoinSlotsSlotMachinePath + "background-spin-slot-machine.jpg");
    loadCrossButton();
    loadSpinBoard();
    foodAmountLabel = loadBar(ResourceId::foods, 1);
    gemsAmountLabel = loadBar(ResourceId::bucks, 0);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeCMSpinPanel");
    if (!PlayerState::hasPurchased()) AdmobInterstitialSpinManager::sharedManager()->loadIfMissing();
    return true;
}

void CMSpinPanel::onClose() {
    Sound::stopEffect(runningSoundId);
}

void CMSpinPanel::loadSpinBoard() {
    const Size room{panelSize.width, panelSize.height - scaled(barsHeight)};
    slotMachine =
        add(CMSlotMachine::create(newItems, [this](int reels) { reelsStopped(reels); }), room.middle(), 1);
    slotMachine->setScale(std::min(room.width / design.width, room.height / design.height));
    spinController = slotMachine->add(CMSpinController::create(this, counterSetup()), counterPlace);
    rewardLabel = slotMachine->text("Spin for a reward", rewardPlace);
    rewardLabel->setName("reward");
}

Label* CMSpinPanel::loadBar(int resource, int fromRight) {
    Node* bar = loadResourceScorBar(resource);
    bar->setScale(bar->scale() * barScale);
    bar->setAnchor(1, 0.5f);
    const float step = sizeInParent(*bar).width + scaled(barGap);
    add(bar,
        {panelSize.width - scaled(barInset) - step * static_cast<float>(fromRight),
         panelSize.height - scaled(barDrop)},
        aboveMachineZ);
    return bar->child<Label>("lblResourceAmount");
}

void CMSpinPanel::updateScore() {
    Resources* resources = Resources::sharedManager();
    foodAmountLabel->setText(getStringFromValue(resources->amountOfResource(ResourceId::foods)));
    gemsAmountLabel->setText(getStringFromValue(resources->amountOfResource(ResourceId::bucks)));
}

void CMSpinPanel::setRewardText(const std::string& text) {
    rewardLabel->setText(text);
    rewardLabel->shrinkToFit(rewardPlace.room);
}

// --- a spin ---

bool CMSpinPanel::grantPrize() {
    result = SlotResult::randomResult();
    Settings::setInt(spinsMadeKey, Settings::getInt(spinsMadeKey) + 1);
    const SlotReward reward = result.reward(newItems);
    if (reward.kind == Kind::spins) spinController->addSpinWith(reward.amount);
    if (reward.kind != Kind::gems && reward.kind != Kind::food) return true;
    return Trade::grant(resourceOf(reward), reward.amount, {"SpinPanel"});
}

void CMSpinPanel::spinbuttonClicked() {
    runningSoundId = playSlotSound("wheel-running", true);
    setRewardText("");
    slotMachine->spinHandler(result);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeSpinEvent", std::to_string(Settings::getInt(spinsMadeKey)),
                                            "0", 0);
}

void CMSpinPanel::reelsStopped(int reels) {
    playSlotSound("wheel-stop-" + std::to_string(reels));
    if (reels == SlotResult::reelCount) slotMachineSpinCompleted();
}

void CMSpinPanel::slotMachineSpinCompleted() {
    Sound::stopEffect(std::exchange(runningSoundId, 0));
    const SlotReward reward = result.reward(newItems);
    if (reward.sound) playSlotSound(reward.sound);
    if (reward.kind != Kind::nothing && reward.kind != Kind::food) spinController->setAutoSpinEnabled(false);
    switch (reward.kind) {
        case Kind::nothing:
            setRewardText(localized("No Reward"));
            return spinController->spinDidComplete();
        case Kind::spins:
            return showExtraSpins(reward.amount);
        case Kind::gemVideo:
            adsWatchPanel();
            setRewardText(localized("Free Gems"));
            return spinController->spinDidComplete();
        case Kind::gems:
            offerInterstitial();
            [[fallthrough]];
        case Kind::food:
            return showResources(resourceOf(reward), reward.amount);
    }
}

void CMSpinPanel::showResources(int resource, int amount) {
    updateScore();
    setRewardText(getStringCommaFormated(amount));
    auto* burst = add(CollectionCoinsNode::create(getCoinAnimationAmountFromRewardAmount(amount), resource),
                      panelSize.middle(), aboveMachineZ);
    burst->setScale(deviceScale());
    burst->showSpinCoinAnimation([this] { spinController->spinDidComplete(); });
}

void CMSpinPanel::showExtraSpins(int spins) {
    Skeleton* words = slotMachine->add(Skeleton::create(skeletalAnimationRigOtherPath + "7649/7649a.json"),
                                       extraSpinsPlace);
    words->play("1", false);
    words->run(sequence(delay(extraSpinsSeconds), call([this, spins] {
                            // Spins from a video may arrive while the reels are still turning.
                            if (slotMachine->isStopped()) spinController->spinDidComplete();
                            setRewardText(localized("%@ Spins", spins));
                            offerInterstitial();
                        }),
                        removeSelf()));
}

// --- advertisements ---

void CMSpinPanel::notEnoughResourceWithType(int) {
    if (!newItems) {
        showAlert("Out of Spins",
                  localized("Come back later. You will get %@.", spinController->getRemainingTimeLabel()));
        return;
    }
    const auto watched = [this] {
        spinController->addSpinWith(spinsForVideo);
        showExtraSpins(spinsForVideo);
    };
    showOnHud(CMSpinShortPanel::create(whileAlive(this, watched)), CMSpinShortPanel::hudZ);
}

void CMSpinPanel::adsWatchPanel() {
    FBANManager* facebook = FBANManager::sharedManager();
    facebook->adsystemValue = TagManager::getAdsystemValue();
    if (facebook->adsystemValue != FBANManager::secondPlacementWanted)
        return RewardedVideo::openFreeGems("SpinPanel", this, [this] { showVideoGems(); });
    facebook->secondPlacementMode = FBANManager::asInterstitial;
    facebook->interstitialDelegate = this;
    CMAdsWatchPanel::loadAdsWatchPanel();
}

void CMSpinPanel::provideContentForFBAN(const std::string&) {
    RewardedVideo::prepareFreeGems("", this, [this] { showVideoGems(); });
    VideoAdsManager::sharedManager()->setConnectedToInternet();
    RewardedVideo::revealGems(AdMobController::gemsForVideo());
}

void CMSpinPanel::showVideoGems() {
    updateScore();
    setRewardText(std::to_string(AdMobController::gemsForVideo() * (RewardedVideo::isOnline() ? 2 : 1)));
}

void CMSpinPanel::offerInterstitial() {
    if (PlayerState::hasPurchased()) return;
    const auto showInterstitialAd = [](float) {
        InterstitialSlot* slot = AdmobInterstitialSpinManager::sharedManager();
        if (!slot->isAvailable()) return;
        PLOMFirebaseManager::sendAnalyticsEvent("gaeSpinPanel_showInterstitial", "CMSpinPanel");
        slot->showIfAvailable();
    };
    scheduleOnce("interstitial", showInterstitialAd, interstitialDelay);
}
