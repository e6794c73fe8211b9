#include "game/battle/SimAutoReward.h"

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/files/Settings.h"
#include "game/ads/InterstitialSlot.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/battle/IdleReward.h"
#include "game/battle/VRNMap.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/goals/Goal.h"
#include "game/ui/ProductBody.h"
#include "game/ui/ResourceClaimAnimation.h"

namespace {

// Relative to the strip's centre.
constexpr Size plateSize{560, 96}, chestButtonSize{160, 120};
constexpr TextPlace heading{{-248, 26}, 24, {360, 0}, HAlign::left};
constexpr Vec2 firstChip{-228, -16}, secondChip{-58, -16}, chestPlace{200, 24};

constexpr int chestFigure = 7611;
constexpr float chestScale = 0.8f, claimTextSize = 26;
constexpr float chestFoot = 8;  // above the button's lower edge
constexpr Color4B headingColor{255, 226, 100};
constexpr Vec2 placeInWindow{0, -20};  // relative to the window's centre
constexpr float scaleInWindow = 0.93f;

constexpr float refreshSeconds = 5;
constexpr int iconsInFlight = 10, flightZ = 100000;
constexpr int lastLevelWithoutInterstitial = 3, claimsForInterstitial = 3;

Node* addChip(Node& strip, int resource, std::string_view name, Vec2 place) {
    Node* chip = strip.add(ResourceChip::loadResourceData(resource, 0, true), place);
    chip->setName(name);
    Label* amount = chip->child<Label>("lblResource");
    amount->setTextColor(white);
    PanelTexts::addLabelOutline(amount);
    return chip;
}

}  // namespace

bool SimAutoReward::init(bool isOnHub) {
    if (!(isOnHub ? StorePanel::init()
                  : initWindow(fightMapDesignPath + "chest-ads-popup.png", "Auto Battle")))
        return false;
    setName("SimAutoReward");
    if (isOnHub) {
        setSize({});
        strip = &DesignCanvas::within(*this, {});
    } else {
        strip = &DesignCanvas::within(*canvas, placeInWindow);
        strip->setScale(scaleInWindow);
    }
    IdleReward::storeBattleStartTime();
    loadReward();
    loadClaimButton();
    updateReward();
    schedule(&SimAutoReward::updateReward, refreshSeconds);
    if (canLoadInterstitialAd()) AdmobInterstitialSpinManager::sharedManager()->loadIfMissing();
    return true;
}

void SimAutoReward::loadReward() {
    strip->add(createPlate(vrnMapPath + "bg-map-auto-battle-comming-soon.png", plateSize), {});
    strip->text("Auto Battle Reward:", heading)->setTextColor(headingColor);
    coinChip = addChip(*strip, ResourceId::coins, "idle-coins", firstChip);
    foodChip = addChip(*strip, ResourceId::foods, "idle-food", secondChip);
}

void SimAutoReward::loadClaimButton() {
    claimButton = strip->button(
        {.name = "claim-idle", .picture = buttonPath + "btn-rect-cir-transparent.png", .at = chestPlace},
        [this] { claimCallBack(); });
    claimButton->setSize(chestButtonSize);
    ProductBody* chest = ProductBody::create(chestFigure, 1, false, skeletalAnimationOtherPath);
    chest->setScale(chestScale);
    claimButton->add(chest, {claimButton->middle().x, chestFoot})->startNewAnimation(0);
    DesignCanvas::within(*claimButton, {claimButton->middle().x, chestFoot}, 1)
        .text("Claim", {{}, claimTextSize, {claimButton->size().width * chestScale, 0}});
}

void SimAutoReward::updateReward(float) {
    const RewardData reward = IdleReward::caluculateRewardData();
    const auto show = [](Node& chip, int amount) {
        chip.child<Label>("lblResource")->setText(getStringFromValue(amount));
        chip.setVisible(amount > 0);
    };
    show(*coinChip, reward.coins);
    show(*foodChip, reward.foods);
    foodChip->setPosition(reward.coins > 0 ? secondChip : firstChip);
    claimButton->setVisible(true);
}

void SimAutoReward::claimCallBack() {
    Goal* goals = Goal::sharedManager();
    const bool isLesson = goals->guides(GoalType::claimIdleReward) && !goals->guidedCandidates.empty();
    const auto paid = IdleReward::claim();
    if (!paid) return;
    playSound("auto-reward-collect");
    if (paid->coins > 0) flyIcons(ResourceId::coins, *coinChip);
    if (paid->foods > 0) flyIcons(ResourceId::foods, *foodChip);
    updateReward();
    claimButton->setVisible(false);

    // Ends the guidance, unless it leads to a battle.
    if (!goals->guidedGoal || !Goal::isGoalFightType(*goals->guidedGoal)) {
        goals->guidanceStep = GuidanceStep::none;
        goals->removeGoalAssistence(false);
    }
    if (const auto& hub = application->openCampaignMap) {
        hub->setGoalTutorial();
        hub->run(sequence(delay(ResourceClaimAnimation::flightDuration),
                          call([map = hub.get()] { map->updateScoreBar(); })));
        if (isLesson) hub->showWayOut();
    }
}

void SimAutoReward::flyIcons(int resource, const Node& chip) {
    const auto& hub = application->openCampaignMap;
    const Vec2 target = hub ? hub->resourceIconPosition(resource)
                            : Vec2{Stage::safeArea().middle().x, Stage::safeArea().top()};
    // A child of the panel, so that closing it doesn't leave icons that fly to its bars.
    Node& panel = hub ? static_cast<Node&>(*hub) : *this;
    panel.addChild(
        ResourceClaimAnimation::create(resource, iconsInFlight, panel.toNode(chip.toWorld({})), target),
        flightZ);
}

bool SimAutoReward::canLoadInterstitialAd() {
    return !PlayerState::hasPurchased() && Goal::sharedManager()->guidedCandidates.empty() &&
           PlayerState::currentUser->level > lastLevelWithoutInterstitial;
}

bool SimAutoReward::canShowInterstitialAd() {
    return canLoadInterstitialAd() && Settings::getInt(autoRewardClaimCountKey) % claimsForInterstitial == 1;
}

void SimAutoReward::showInterstitialAd() {
    InterstitialSlot* slot = AdmobInterstitialSpinManager::sharedManager();
    if (!slot->isAvailable()) return;
    PLOMFirebaseManager::sendAnalyticsEvent("gaeAutoRewardClaim_showInterstitial", "SimAutoReward");
    slot->showIfAvailable();
}
