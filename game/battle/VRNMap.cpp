#include "game/battle/VRNMap.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "engine/scene/Scene.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SettingKeys.h"
#include "game/app/TagManager.h"
#include "game/battle/BttleDetails.h"
#include "game/battle/SimAutoReward.h"
#include "game/battle/StageView.h"
#include "game/battle/VRNMapFight.h"
#include "game/campaign/NewChooseTeam.h"
#include "game/campaign/TowerOblivion.h"
#include "game/data/Resources.h"
#include "game/goals/Goal.h"
#include "game/park/GameHud.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/ui/AlertView.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/ModernLook.h"
#include "game/ui/PanelWidgets.h"
#include "game/ui/PointingHand.h"
#include "game/ui/Pulse.h"

namespace {

constexpr float sheetWidth = 640;
constexpr Size stageSize{584, 554};
constexpr float maxStageGrowth = 1.35f, stageShownFrom = 0.15f, frameEdge = 8;
constexpr Vec2 frameOverlap{4, 7};  // how far the frame with its round corners covers the stage
// Above the stage. `barsRise` is relative to its upper edge, `barsRight` and `levelUpX` to its middle.
constexpr float headHeight = 88, barsRise = 46, barsRight = 284, barGap = 12, barWidth = 168, levelUpX = -205;
constexpr Size boardSize{600, 70};
constexpr float barsBoardWidth = 384;
// `idleRewardRise` is the distance above the stage's lower edge; the drops are distances below its upper
// edge.
constexpr float idleRewardRise = 67, progressDrop = 42, twoLinesDrop = 63;
constexpr TextPlace progressText{{}, 36, {540, 0}};
// Below the stage: three buttons, or banners. The drops are relative to its lower edge.
constexpr float buttonsHeight = 153, bannersHeight = 413, buttonsDrop = 78, bannersDrop = 211, bannerGap = 8;
constexpr float sideButtonX = 218, sideButtonScale = 0.76f, levelUpScale = 0.66f, sideTitleSize = 38,
                battleTitleSize = 36, battleTitleWidth = 200;
constexpr float arrowInButton = 12, handGap = 15;
constexpr int sparringZ = 1, frontZ = 2, arrowZ = 100;

// While the tutorial is at `tutorialStep` and the setting `key` is `step`, the hand points at a button.
struct Lesson {
    int tutorialStep;
    ConstantText key;
    int step;
    bool isAboutSummon;
};
constexpr Lesson lessons[] = {
    {3, summonStepKey, 1, true}, {4, collectionStepKey, 1, false}, {6, collectionStepKey, 2, true}};

bool isReachedFromHub(const GoalData& goal) {
    return Goal::isGoalFightType(goal) || goal.type() == GoalType::claimIdleReward;
}

void pointAt(ImageItem* button) {
    if (button && !button->childByName("Arrow"))
        addPointingHand(*button, {button->size().width + handGap, button->middle().y});
}

// Points from above, because there is no space beside the outer buttons.
void pointDownAt(ImageItem* button) {
    if (!button || button->childByName("Arrow")) return;
    Node* turned = button->add(Node::create(), {button->middle().x, button->size().height + handGap});
    turned->setName("Arrow");
    turned->setRotation(-90);
    addPointingHand(*turned, {});
    button->setZ(arrowZ);
}

}  // namespace

Scene* VRNMap::createScene() {
    Scene* scene = GameHud::createScene();
    showOnHud(create(), PanelZ::overHub);
    return scene;
}

bool VRNMap::init() {
    if (!initWithTouch()) return false;
    setName("VRNMap");
    application->openCampaignMap = this;
    mapData = MapData::getCurrentMapData(false);
    hasBanners = TagManager::isVRNMapNewDesignShow();
    loadWindow();
    loadScoreBar();
    loadMapFight();
    loadMainMenu();
    if (hasBanners) loadAvailableFightView();
    GoalChecker();
    setGoalTutorial();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeVRNMap");
    PLOMFirebaseManager::setCurrentScreen("Battle", "VRNMap");
    return true;
}

void VRNMap::loadWindow() {
    if (application->isLowDevice) {
        loadBackgroundColor();
        backgroundColorLayer->setOpacity(255);
    } else {
        loadBackground(vrnMapPath + "bg-map-auto-battle.png");
    }
    loadTopBar(pictureForDesign(storePath + "bg-store-panel-large-top2.png", "bg-store-panel-large-top.png"));
    loadBarTitle("Battle");
    loadCrossButton(pictureForDesign(crossPicture, "btn-cross-normal.png"));
    const Size room{panelSize.width, panelSize.height - sizeInParent(*topBar).height};
    const float below = hasBanners ? bannersHeight : buttonsHeight,
                freeHeight = room.height * sheetWidth / room.width - headHeight - below;
    stageTop = std::clamp(freeHeight, stageSize.height, stageSize.height * maxStageGrowth) / 2;
    DesignCanvas& sheet = DesignCanvas::fitInto(*this, {sheetWidth, headHeight + 2 * stageTop + below}, room);
    canvas = &DesignCanvas::within(sheet, {sheetWidth / 2, below + stageTop});
}

// After the campaign's last battle is won, it stays the current one.
bool VRNMap::isCampaignWon() const {
    return mapData && mapData->myBattle && mapData->myBattle->is_claim != 0;
}

int VRNMap::currentBattle() const {
    return mapData ? mapData->currentBattleId() + isCampaignWon() : 0;
}

// --- the resource bars ---

void VRNMap::loadScoreBar() {
    const float barsY = stageTop + barsRise;
    const float width =
        hasBanners ? boardSize.width : barsBoardWidth;  // leaves space for "Level Up" beside the bars
    canvas->add(PanelWidgets::createPlate(vrnMapPath + "bg-hub-bar.png", {width, boardSize.height}),
                {(boardSize.width - width) / 2, barsY});
    float right = barsRight;
    for (const int resource : {ResourceId::foods, ResourceId::coins}) {
        Node* bar = loadResourceScorBar(resource);
        fitWidth(*bar, barWidth);
        bars[resource] = canvas->add(bar, {right - barWidth / 2, barsY});
        right -= barWidth + barGap;
    }
    bars[ResourceId::coins]->setVisible(!PlayerState::bucksOnlyPrices);
}

void VRNMap::updateScoreBar() {
    for (const auto& [resource, bar] : bars)
        bar->child<Label>("lblResourceAmount")
            ->setText(getStringFromValue(Resources::sharedManager()->amountOfResource(resource)));
}

Vec2 VRNMap::resourceIconPosition(int resource) const {
    return bars.at(resource)->childByName("imgResource")->worldBox().middle();
}

// --- the stage ---

void VRNMap::loadMapFight() {
    const int stageNumber = mapData && mapData->battleInfo ? toInt(mapData->battleInfo->stage) : 1;
    const Size shown{stageSize.width - 2 * frameOverlap.x, 2 * (stageTop - frameOverlap.y)};
    stage = canvas->add(createStageView(stageNumber, shown, stageShownFrom), {});
    Sprite* frame = canvas->picture(vrnMapPath + "map-auto-battle-display-frame.png");
    frame->setScale(1, 2 * (stageTop + frameEdge) / frame->size().height);
    reloadVRNMapFight();
    const bool hasNextBattle = mapData && !isCampaignWon();
    DesignCanvas::within(*canvas, {0, stageTop - (hasNextBattle ? progressDrop : twoLinesDrop)}, frontZ)
        .text(hasNextBattle ? localized("Auto Battle") + " " + std::to_string(currentBattle() - 1)
                            : "All Battles Completed \n New Battles Coming Soon...",
              progressText)
        ->setName("lblBattleCompleted");
    loadAutoRewardPanel();
}

void VRNMap::loadAutoRewardPanel() {
    idleReward = canvas->add(SimAutoReward::createForHub(), {0, idleRewardRise - stageTop}, frontZ);
}

void VRNMap::reloadVRNMapFight() {
    if (canvas->hasChild(sparring.get())) return;
    sparring = canvas->add(VRNMapFight::create(2 * stageTop / stageSize.height), {}, sparringZ);
    sparring->setScale(1 / deviceScale());
}

void VRNMap::removeVRNMapFight() {
    if (sparring) sparring->removeFromParent();
    if (goalArrow) goalArrow->removeFromParent();
}

void VRNMap::setVRNMapVisible(bool visible) {
    VRNMap* hub = findOpen<VRNMap>();
    if (hub && !visible) hub->removeVRNMapFight();
    if (!hub || !visible || !checkGameHudChild()) return;
    hub->reloadVRNMapFight();
    hub->setGoalTutorial();
}

bool VRNMap::checkGameHudChild() {
    const GameHud* hud = GameHud::current();
    return !hud || std::ranges::none_of(hud->children(), [](const Node* child) {
        return child->name().find("gHudAddedPanel-") != std::string::npos;
    });
}

void VRNMap::onTouchEnded(Touch* touch, Event*) {
    if (stage->worldBox().contains(touch->location())) idleReward->updateReward();
}

// --- buttons to other screens ---

void VRNMap::loadMainMenu() {
    const float buttonsY = -stageTop - buttonsDrop;
    const auto addSideButton = [this](const char* name, const char* title, Vec2 place, float scale,
                                      auto pressed) {
        return addButton(*canvas,
                         {name, vrnMapPath + "btn-map-freegems.png", title, sideTitleSize, place, scale},
                         pressed);
    };
    levelUpButton =
        addSideButton("level-up", "Level Up",
                      hasBanners ? Vec2{levelUpX, stageTop + barsRise} : Vec2{-sideButtonX, buttonsY},
                      hasBanners ? levelUpScale : sideButtonScale,
                      [this] { leaveFor(Panel::collection, "gaeVRNMap_LevelUp", "click"); });
    if (hasBanners) return;
    summonButton = addSideButton("summon", "Summon", {sideButtonX, buttonsY}, sideButtonScale,
                                 [this] { leaveFor(Panel::dragonMarket, "gaeVRNMap_Summon", "summon"); });
    battleButton = addButton(
        *canvas,
        {"next-battle", vrnMapPath + "btn-vrn-battle.png", "Next Battle", battleTitleSize, {0, buttonsY}, 1},
        [this] {
            PLOMFirebaseManager::sendAnalyticsEvent("gaeVRNMap_NextBattle");
            openCampaign();
        });
    battleButton->child<Label>("lblTitle")->shrinkToFit({battleTitleWidth, 0});
    pulse(*battleButton);
}

void VRNMap::loadAvailableFightView() {
    const auto banners = BttleDetails::availableAt(currentBattle());
    float rowsAboveMiddle = static_cast<float>(banners.size() - 1) / 2;
    for (const BttleDetails& details : banners) {
        ImageItem* banner =
            details.addBanner(*canvas, currentBattle(), [this, mode = details.type] { buttonClicked(mode); });
        banner->setPosition(
            0, -stageTop - bannersDrop + rowsAboveMiddle-- * (banner->size().height + bannerGap));
        if (details.type == BattleType::Campaign) battleButton = banner;
    }
}

void VRNMap::buttonClicked(BattleType mode) {
    if (mode == BattleType::Campaign) return openCampaign();
    if (!mapData) return;
    if (mode == BattleType::Campaign2) return openWar();
    if (TowerOblivion::isUnlocked()) close();
    playSound("cave-of-evo-tap");
    TowerOblivion::sharedManager()->loadTowerOblivionPanel();
}

void VRNMap::openCampaign() {
    close();
    playSound("Fight/fight-open");
    if (TagManager::isStartBattleFromVRNMap())
        startBattle();
    else
        loadStorePanel(Panel::campaignMap);
}

void VRNMap::startBattle() {
    if (!mapData) return;
    mapData->prepareBattle();
    NewChooseTeam::openForFight(BattleType::Campaign);
}

void VRNMap::openWar() {
    if (const int first = TagManager::battle3EnableLevel(); currentBattle() < first) {
        showAlert(
            localized("Battle Level %@ required", first),
            localized("Challenging fights are waiting for you at Level %@. Show your team's strength and "
                      "collect exciting rewards.",
                      first));
        return;
    }
    close();
    PLOMNetworking::getInstance()->sendCustomEvent("dodoraro_battle_open");
    PLOMFirebaseManager::sendAnalyticsEvent("DodoRarobattlePanel_Open");
    loadStorePanel(Panel::secondCampaign);
    playSound("battle-button");
}

// When the other panel closes, it opens the hub again.
void VRNMap::leaveFor(int panel, const char* event, const char* sound) {
    PLOMFirebaseManager::sendAnalyticsEvent(event);
    application->returnToBattleHub = true;
    close();
    playSound(sound);
    loadStorePanel(panel);
}

// --- guidance ---

void VRNMap::GoalChecker() {
    for (const Lesson& lesson : lessons)
        if (Settings::getInt(tutorialStepKey) == lesson.tutorialStep &&
            Settings::getInt(lesson.key) == lesson.step)
            pointDownAt(lesson.isAboutSummon ? summonButton.get() : levelUpButton.get());
    // The HUD's hand would be hidden by the hub, so it moves to the corresponding button here.
    if (Node* hand = application->hud ? application->hud->childByName("Arrow") : nullptr) {
        hand->removeFromParent();
        pointAt(battleButton.get());
    }
}

void VRNMap::showWayOut() {
    pointAt(crossButton.get());
}

void VRNMap::setGoalTutorial() {
    if (goalArrow) goalArrow->removeFromParent();
    Goal* goals = Goal::sharedManager();
    // If the guidance leads elsewhere, ends it when possible; an interrupted tutorial then continues.
    if (goals->guidedGoal && !isReachedFromHub(*goals->guidedGoal)) goals->removeGoalAssistence(false);
    if (!goals->guidedGoal) return;
    if (!isReachedFromHub(*goals->guidedGoal)) return goals->showStep(GuidanceStep::none);
    const bool isFight = Goal::isGoalFightType(*goals->guidedGoal);
    Node& target = isFight ? *battleButton : *idleReward->claimButton;
    if (!target.visible()) return;
    const float rise = target.middle().y - arrowInButton;
    goalArrow = addGuideArrow(*canvas, canvas->toNode(target.toWorld(target.middle())) + Vec2{0, rise},
                              Pointing::down, 1, arrowZ, &target);
    goals->showStep(isFight ? GuidanceStep::fight : GuidanceStep::claimIdleReward);
}

void VRNMap::crossCallBack(MenuItem* sender) {
    StorePanel::crossCallBack(sender);
    Goal* goals = Goal::sharedManager();
    if (goals->guidedGoal && isReachedFromHub(*goals->guidedGoal)) goals->removeGoalAssistence(false);
}

void VRNMap::onClose() {
    application->openCampaignMap = nullptr;
    dropPicturesSoon();
}
