#include "game/park/GameHud.h"

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/files/Settings.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Sprite.h"
#include "engine/skeleton/Skeleton.h"
#include "game/activities/BoardHudButtons.h"
#include "game/activities/JigsawMainNode.h"
#include "game/activities/LuckyGiftsPanel.h"
#include "game/activities/PGBoard.h"
#include "game/ads/EarnedGems.h"
#include "game/ads/FBANManager.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SessionTime.h"
#include "game/app/SettingKeys.h"
#include "game/app/TagManager.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/campaign/BattleStamina.h"
#include "game/challenges/ChallengeData.h"
#include "game/data/DBMyBattle.h"
#include "game/data/DBUserInfo.h"
#include "game/data/UnclaimedReward.h"
#include "game/goals/DailyBonusNode.h"
#include "game/goals/DailyBonusProductNode.h"
#include "game/goals/DailyTaskData.h"
#include "game/goals/DailyTaskPanel.h"
#include "game/goals/Goal.h"
#include "game/goals/MessageRewards.h"
#include "game/park/ExpandButtonManager.h"
#include "game/park/GameNode.h"
#include "game/park/HudReports.h"
#include "game/park/IslandPhoto.h"
#include "game/park/PLOMMenu.h"
#include "game/park/PLOMScoreBar.h"
#include "game/park/PlacedNode.h"
#include "game/store/PackOffer.h"
#include "game/store/PiggyBankManager.h"
#include "game/ui/HudColumns.h"
#include "game/ui/Layout.h"
#include "game/ui/NamePlate.h"
#include "game/ui/PointingHand.h"
#include "game/ui/ProductBody.h"
#include "game/ui/Pulse.h"
#include "game/ui/RewardQueue.h"
#include "game/ui/Sounds.h"
#include "game/ui/StorePanel.h"
#include "game/ui/VIPStatus.h"

namespace {

constexpr int barZ = 1, jigsawAtStartZ = 3, lastGuidedBattle = 2;
constexpr float packChestScale = 0.8f, crossInset = 5;
constexpr float fusionDrop = 90;  // distance below the upper edge
constexpr int packChestFigure = 6505, freeGemsFigure = 7659;
constexpr const char *screenshotNode = "nodeScreenshot", *photoNode = "nodeScreenshotComplete";
constexpr int crossZ = 1, photoZ = 2;  // in the overlay node
constexpr float callLaterSeconds = 1;  // the jigsaw opens before the wizard speaks
constexpr float giftCheckSeconds = 5;

void report(const char* event) {
    PLOMFirebaseManager::sendAnalyticsEvent(event, "0", "0", 1);
}

void showGiftButton(float = 0) {
    DailyBonusProductNode::showBonusMenu();
    DailyBonusNode::showBonusMenu();
}

}  // namespace

GameHud* GameHud::create() {
    return make<GameHud>();
}

Scene* GameHud::createScene() {
    Scene* scene = Scene::create();
    scene->addChild(ColorLayer::create({white, 127}), -1);
    scene->addChild(create(), 1);
    return scene;
}

GameHud* GameHud::current() {
    const GameApplication* application = GameApplication::sharedApplication();
    return application ? application->hud.get() : nullptr;
}

bool GameHud::init() {
    if (!Node::init()) return false;
    GameApplication::sharedApplication()->hud = this;
    setSize(Stage::safeArea().size());
    return true;
}

// Called once the island is complete, so that the island is never visible without the HUD.
void GameHud::onEnter() {
    Node::onEnter();
    if (!std::exchange(isLoaded, true)) callAfterLoad();
}

void GameHud::callAfterLoad() {
    HudReports::loggedUser();
    addChild(PLOMScoreBar::sharedManager(), barZ);
    RewardQueue::grantUnclaimed({RoyalPassManager::takeUnclaimed, DailyTaskData::takeUnclaimed,
                                 ChallengeData::takeUnclaimed, MessageRewards::takeUnclaimed});
    // Pending rewards may be from ended events, or weren't revealed before the game was closed.
    if (!RewardQueue::pendingRewards().empty()) loadStorePanel(Panel::rewardReveal);
    UnclaimedReward::claim();  // for a victory whose result screen wasn't closed
    EarnedGems::payUnclaimed();
    BattleStamina::setRefillTimeNotification();
    loadStaticButton();
    addChild(VIPStatus::sharedManager());
    addChild(PiggyBankManager::sharedManager());
    addChild(RoyalPassManager::sharedManager());
    Goal::sharedManager()->findAllGoal();
    Goal::sharedManager()->completeGoalsAlreadyDone();
    if (!DBMyBattle::isFistTime()) scheduleOnce(&GameHud::callAfterSomeTimes, callLaterSeconds);
    if (sessionNumber() > 1) PLOMApplicationWrapper::checkNotification();
    HudReports::setGameRetentionData();
    HudColumns::arrange();
}

void GameHud::callAfterSomeTimes(float) {
    GameApplication::sharedApplication()->jigsawAutoOpened = true;
    showOnHud(JigsawMainNode::create(), jigsawAtStartZ);
    if (Goal::sharedManager()->guidedCandidates.empty()) loadDailyBonus();
    MessageRewards::sharedManager()->onFirebaseMessagingRewardCollected();
}

void GameHud::loadDailyBonus() {
    showGiftButton();
    GameHud* hud = current();
    if (!hud) return;
    hud->schedule("gifts", showGiftButton, giftCheckSeconds);  // a new gift may become available at any time
    if (hud->freeRewardsMenu) hud->freeRewardsMenu->setVisible(true);
    hud->loadExpandButton();
    hud->freeRewardsAnimationShow();
}

// --- buttons ---

ImageItem* GameHud::makeButton(std::string_view picture, float scale, Button which) {
    ImageItem* button = PanelTexts::createButton(picture);
    button->setScale(scaled(scale));
    button->setCallback([which](MenuItem*) { staticButtonCallBack(which); });
    return button;
}

void GameHud::staticButtonCallBack(Button which) {
    switch (which) {
        case Button::packs:
            PLOMFirebaseManager::setCurrentScreen("GameHud_PackChest", "PackChestOffer");
            playSound("click.mp3");
            return openPackOffer("PackChestBtn");
        case Button::slots:
            return PLOMFirebaseManager::setCurrentScreen("GameHud_SPIN", "CoinSlots");
        case Button::freeGems:
            return openFreeGems();
        case Button::keyChests:
            report("gaeGamehudCommonAdBtn");
            return PGBoard::loadPGBoardPanel(PGBoard::CallFrom::hud);
        case Button::ballJump:
            report("gaeBallJump_GameHud");
            ExpandButtonManager::prepareInterstitial();
            return loadStorePanel(Panel::ballJump);
        case Button::fusion:
            PLOMFirebaseManager::setCurrentScreen("GameHud_Fusion", "FusionPanel");
            playSound("fusion-village.mp3");
            return loadStorePanel(Panel::fusion);
        case Button::dailyTasks:
            return DailyTaskPanel::loadDailyTaskPanel(DailyTaskPanel::CallFrom::hud);
        case Button::luckyGifts:
            return LuckyGiftsPanel::loadLuckyGiftsPanel(LuckyGiftsPanel::CallFrom::hud);
        case Button::rewardWheel:
            report("gaeSpinBtn_GameHud_Open");
            playSound("spin-button.mp3");
            return loadStorePanel(Panel::rewardWheel);
        case Button::shortcuts:
            if (!ExpandButtonManager::sharedManager()) return;
            playSound("event-button.mp3");
            return ExpandButtonManager::sharedManager()->showExpandPanel();
    }
}

bool GameHud::canPaintNumbersGameShow() {
    return TagManager::getPaintNumbersGameType() == 1 &&
           GameApplication::sharedApplication()->gameKind == "Dragon";
}

void GameHud::loadStaticButton() {
    loadPackChestButton();
    loadFreeRewardsButton();
    if (TagManager::getBallJumpEnable() == 0) loadFusionButton();
}

void GameHud::loadPackChestButton() {
    ImageItem* packs = makeButton(imagesButtonPath + "pack-chest-offer.png", packChestScale, Button::packs);
    addNamePlate(*packs, "PACKS");
    if (GameApplication::sharedApplication()->isLowDevice) {
        Sprite* icon = Sprite::create(imagesButtonPath + "pack-chest-offer-icon.png");
        icon->setScale(0.85f);
        icon->setPosition(packs->middle() + Vec2{0, 8});
        packs->addChild(icon);
    } else {
        ProductBody* chest = ProductBody::create(packChestFigure, 1, false, skeletalAnimationOtherPath);
        chest->setScale(0.72f);
        chest->setPosition(packs->middle().x, 32);
        chest->startNewAnimation(0);
        packs->addChild(chest, 10);
    }
    HudColumns::add(HudPlace::packs, packs)->setVisible(TagManager::isStoreOpen());
}

void GameHud::loadFreeRewardsButton() {
    freeRewardsButton = PGBoardGameHudButton::create(imagesMinigamePuzzleGamePath + "btn-free-rewards.png");
    freeRewardsButton->setName("key-chests");
    freeRewardsButton->setScale(deviceScale());
    freeRewardsButton->setCallback([](MenuItem*) { staticButtonCallBack(Button::keyChests); });
    addNamePlate(*freeRewardsButton, "FREE")->setName("lblFreeRewards");
    freeRewardsMenu = HudColumns::add(HudPlace::keys, freeRewardsButton.get());
    freeRewardsMenu->setVisible(false);
}

void GameHud::freeRewardsAnimationShow() {
    if (!freeRewardsButton) return;
    freeRewardsButton->stopAllActions();
    freeRewardsButton->setColor(white);
    if (PGBoard::isUnlockedKeysFulled()) pulse(*freeRewardsButton);
}

// Only shown while the ball jump game is switched off.
void GameHud::loadFusionButton() {
    ImageItem* button = makeButton(imagesButtonPath + "jigsaw.png", 1, Button::fusion);
    Label* caption = StorePanel::createLabel("Fusion", 36);
    caption->setPosition(button->middle() + Vec2{0, 3});
    caption->setOutline({18, 79, 1, 200}, 4);
    button->addChild(caption, 10);
    const Size shown = sizeInParent(*button);
    Menu* menu = Menu::create({button});
    menu->setPosition(size().width / 2, size().height - shown.height / 2 - scaled(fusionDrop));
    addChild(menu, barZ);
}

void GameHud::loadExpandButton() {
    if (expandMenu) return;
    ImageItem* button = makeButton(buttonExpandPanelPath + "expand-hud-btn.png", 1, Button::shortcuts);
    button->setName("shortcuts");
    addNamePlate(*button, "BONUS");
    PiggyBankManager::addMark(*button);
    expandMenu = HudColumns::add(HudPlace::shortcuts, button);
    expandMenu->addChild(ExpandButtonManager::create(), -1);
}

void GameHud::loadAdButton() {
    removeAdButton();
    const bool toKeyChests = TagManager::getGameHudFreeGemsType() == 1;
    ImageItem* button = makeButton(imagesButtonPath + "pack-chest-offer.png", packChestScale,
                                   toKeyChests ? Button::keyChests : Button::freeGems);
    button->setName("btnAdShow");
    if (GameApplication::sharedApplication()->isLowDevice) {
        Sprite* icon = Sprite::create(admobPath + "btn-free-gems.png");
        icon->setPosition(button->middle() + Vec2{-5, 5});
        button->addChild(icon);
    } else {
        const std::string number = std::to_string(freeGemsFigure);
        Skeleton* television =
            Skeleton::create(skeletalAnimationRigOtherPath + number + "/" + number + "a.json");
        television->play("1", true);
        television->setScale(0.5f);
        television->setPosition(button->middle());
        button->addChild(television);
    }
    addNamePlate(*button, "Free Gems", {.colour = "green"});
    freeGemsMenu = HudColumns::add(HudPlace::freeGems, button);
    freeGemsMenu->setName("menuAdShow");
}

void GameHud::removeAdButton() {
    if (freeGemsMenu) freeGemsMenu->removeFromParent();
}

void GameHud::openFreeGems() {
    PLOMFirebaseManager::setCurrentScreen("GameHud_FreeGems", "AdViewPanel");
    report("gaeGamehudCommonAdBtn");
    PLOMFirebaseManager::sendAnalyticsEvent("gaeGamehudAdButtonClicked_Ad", "0", "0", 0);
    playSound("get-free-gems.mp3");
    FBANManager* facebook = FBANManager::sharedManager();
    facebook->secondPlacementMode = FBANManager::asRewardedVideo;
    facebook->adsystemValue = TagManager::getAdsystemValue();
    RewardedVideo::openFreeGems("GameHudButton");
}

void GameHud::jigsawButtonCallBack() {
    report("gaeJigsawMainNode_GameHud");
    playSound("click.mp3");
    JigsawMainNode::open();
}

void GameHud::arrowShower() {
    if (Settings::getInt(guidedBattleKey) > lastGuidedBattle) return;
    addPointingHand(*this, size().middle() + scaled(145, -250), deviceScale(), barZ);
    loadStorePanel(Panel::battleHub);
}

void GameHud::resetScoreBar() {
    if (PLOMMenu* menu = PLOMMenu::sharedManager()) menu->removeMenu();
    PLOMScoreBar::sharedManager()->showStaticCenterMenu();
    Goal::sharedManager()->restartGuidance();
}

// --- screenshot mode ---

void GameHud::hideGameHud() {
    GameApplication* application = GameApplication::sharedApplication();
    GameHud* hud = current();
    if (application->gameState != IslandMode::normal || !hud || !application->overlayNode) return;
    PlacedNode::resetHighLightSelf();
    ImageItem* cross = PanelTexts::createButton(buttonPath + "btn-cross-normal.png");
    cross->setScale(deviceScale());
    cross->setCallback([](MenuItem*) { showGameHud(); });
    cross->setName("btnCameraCross");
    const Size shown = sizeInParent(*cross);
    Menu* menu = Menu::create({cross});
    menu->setPosition(shown.width / 2 + scaled(crossInset),
                      hud->size().height - shown.height / 2 - scaled(crossInset));
    Node* holder = Node::create();
    holder->addChild(menu, 0, "menuCameraCross");
    application->overlayNode->addChild(holder, crossZ, screenshotNode);
    application->hudHidden = true;
    hud->setVisible(false);
}

void GameHud::showGameHud() {
    GameApplication* application = GameApplication::sharedApplication();
    if (!application->hudHidden || !application->hud) return;
    for (const char* name : {screenshotNode, photoNode})
        if (Node* part = application->overlayNode ? application->overlayNode->childByName(name) : nullptr)
            part->removeFromParent();
    application->hudHidden = false;
    application->hud->setVisible(true);
}

void GameHud::captureScreenShot() {
    const auto& overlay = GameApplication::sharedApplication()->overlayNode;
    if (!overlay || overlay->childByName(photoNode)) return;
    if (IslandPhoto* photo = IslandPhoto::create()) overlay->addChild(photo, photoZ, photoNode);
}

void GameHud::checkNotification(int id, const std::string&) {
    HudReports::checkNotification(id);
}
