#include "game/park/GameNode.h"

#include <algorithm>

#include "engine/app/Stage.h"
#include "engine/core/Random.h"
#include "engine/files/Settings.h"
#include "engine/scene/Sprite.h"
#include "game/ads/GDPRConsentManager.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/GameFiles.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SessionTime.h"
#include "game/app/TagManager.h"
#include "game/app/Times.h"
#include "game/challenges/ChallengeData.h"
#include "game/data/BuildingData.h"
#include "game/data/DBUserInfo.h"
#include "game/data/FarmData.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/data/Resources.h"
#include "game/goals/DailyTaskData.h"
#include "game/goals/Goal.h"
#include "game/market/TodaysOffer.h"
#include "game/park/AdsIsland.h"
#include "game/park/EggPurchase.h"
#include "game/park/ExpandButtonManager.h"
#include "game/park/GameHud.h"
#include "game/park/HomeChoice.h"
#include "game/park/InAppLand.h"
#include "game/park/IslandSky.h"
#include "game/park/IslandView.h"
#include "game/park/NewObject.h"
#include "game/park/OuterDecor.h"
#include "game/park/PLOMRateApp.h"
#include "game/park/PLOMTiledMap.h"
#include "game/park/Product.h"
#include "game/park/ProductLand.h"
#include "game/park/Reminders.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/reporting/QuitPromoPanel.h"
#include "game/store/InAppEvent.h"
#include "game/ui/AlertView.h"
#include "game/ui/Layout.h"
#include "game/ui/Sounds.h"

namespace {

constexpr int skyZ = -1, groundZ = -100, overlayZ = 1, quitPanelZ = 1100;
constexpr float smallestZoom = 0.5f, largestZoom = 1.5f, startZoom = 0.55f;
constexpr Cell startCell{98, 92};  // between nursery, habitat and temple
constexpr Cell southShore{109, 114}, ringFoot{69, 71};
constexpr float shoreHeight = 190;  // the shore's distance above the screen's lower edge at the start
constexpr float minFocusDistance = 200, focusSpeed = 1500;  // points, points a second
constexpr int daySkyType = 1;

constexpr float coinCheckSeconds = 15, videoIconSeconds = 60, videoIconSecondsInTests = 20;
constexpr float restartSeconds = 2, firstAdSeconds = 1, cullingSeconds = 0.01f;
constexpr int levelOfFirstAd = 2;

// The ground consists of eight large pictures: four in a row, and two above and two below the middle ones.
// `groundStart` and `groundStep` are in design points.
constexpr Vec2 groundStart{140, 2960};
constexpr float groundStep = 2248.4f, groundScale = 2.2f, lowGroundScale = 8.8f;

Vec2 middleOfScreen() {
    return Stage::visibleSize().middle();
}

// Returns the island's point in the middle of the screen when the game starts. The home island should fill
// the screen down to its southern shore. The fusion ring behind it must be either fully visible below the top
// bar or hidden by it.
Vec2 startPoint() {
    constexpr float barHeight = 160, ringHeight = 520;  // in island points; ringHeight includes the bar
    const PLOMTiledMap& map = *PLOMTiledMap::sharedManager();
    const float halfScreen = middleOfScreen().y / startZoom;
    const float y = map.positionForTileMap(southShore).y + halfScreen - scaled(shoreHeight) / startZoom;
    const float footBelowTop = (y + halfScreen - map.positionForTileMap(ringFoot).y) / deviceScale();
    const float down = std::max(0.f, footBelowTop - barHeight), up = std::max(0.f, ringHeight - footBelowTop);
    return {map.positionForTileMap(startCell).x, y + scaled(up < down ? up : -std::min(up, down))};
}

}  // namespace

Scene* GameNode::createScene() {
    GameApplication* application = GameApplication::sharedApplication();
    const Size window = Stage::windowSize();
    const Vec2 safe = Stage::safeArea().origin();
    Scene* scene = Scene::createWithPhysics();

    const bool isDay = TagManager::getLandSkyType() == daySkyType;
    IslandSky* sky = IslandSky::create(isDay);
    scene->addChild(sky, skyZ);

    application->elementFlagSheet = Sprite::create(elementPath + "element-icon-flag.png");

    GameHud* hud = GameHud::create();
    hud->setPosition(safe);
    scene->addChild(hud, overlayZ);

    GameNode* island = make<GameNode>();
    if (!island) return scene;
    sky->setIsland(island, island->ground);
    IslandView* view = IslandView::create(window, island);
    view->setZoomLimits(smallestZoom, largestZoom);
    view->setZoom(startZoom);
    island->scrollView = view;
    scene->addChild(view);
    island->setFocusOnPoint(startPoint(), 0, true);

    Node* overlay = Node::create();
    overlay->setPosition(safe);
    scene->addChild(overlay, overlayZ);
    application->overlayNode = overlay;
    return scene;
}

bool GameNode::init() {
    if (!Node::init()) return false;
    GameApplication* application = GameApplication::sharedApplication();
    application->gameNode = this;
    PLOMTiledMap::removeMap();
    PLOMTiledMap* map = PLOMTiledMap::sharedManager();
    map->setUpGreenPlacesWithFill(false);
    addChild(map);
    setSize(map->size());
    loadGround();
    reportStart();

    addTouchListener({.swallows = false,
                      .began = [this](Touch*, Event*) { return onTouchBegan(); },
                      .ended =
                          [](Touch* touch, Event*) {
                              if (!touch->isDragged()) GameHud::showGameHud();
                          }});
    addBackKeyListener([this](EventKeyboard::KeyCode) { onBackKey(); });

    restoreObjects();
    schedule(&GameNode::productLandCollectCoin, coinCheckSeconds);
    startViewAdSchedule(0);
    if (application->firstAdPassAllowed) scheduleOnce(&GameNode::loadFirstAd, firstAdSeconds);
    IslandRecords::islandSceneReady = true;
    return true;
}

void GameNode::loadGround() {
    const bool isLow = GameApplication::sharedApplication()->isLowDevice;
    const bool usesSecondPictureSet =
        TagManager::getLandSkyType() != 0 && isFileExists(themeIsland2Path + "newisland1.png");
    const std::string folder = isLow                  ? themeIslandLowResulationPath
                               : usesSecondPictureSet ? themeIsland2Path
                                                      : themeIslandPath;
    const auto add = [&](const std::string& name, Vec2 offset) {
        Sprite* picture = Sprite::create(folder + name + ".png");
        picture->setScale(scaled(isLow ? lowGroundScale : groundScale));
        picture->setPosition((groundStart + offset) * deviceScale());
        addChild(picture, groundZ);
        ground.emplace_back(picture);
    };
    const auto column = [](int number) { return std::floor(static_cast<float>(number) * groundStep); };
    for (int i = 1; i <= 4; ++i) add("newisland" + std::to_string(i), {column(i), 0});
    add("newislandtop", {column(2), groundStep});
    add("newislandtop2", {column(3), groundStep});
    add("newislandbottom", {column(2), -groundStep});
    add("newislandbottom2", {column(3), -groundStep});
}

void GameNode::reportStart() {
    const bool isFirst = beginFirstPlay();
    PLOMNetworking* server = PLOMNetworking::getInstance();
    server->sendUnPaidUserCurrentStatus();
    if (sessionNumber() == 1) server->sendCustomEvent("game_open");
    if (isFirst) {
        Resources* resources = Resources::sharedManager();
        for (const auto& [name, id] : {std::pair{"initialfood", ResourceId::foods},
                                       {"initialbuck", ResourceId::bucks},
                                       {"initialevo", ResourceId::evolutionMaterial}})
            resources->addResourceEvent(name, "0", id, resources->amountOfResource(id));
    }
    server->sendUserActivity("GameStart");
}

void GameNode::restoreObjects() {
    ProductData::restoreProduct();
    ProductLandData::restoreProductLand();
    NurseryData::restoreNursery();
    OuterDecorData::restoreOuterDecor();
    FarmData::restoreFarm();
    BreedLabData::restoreBreedLab();
    FusionData::restoreFusion();
    ColosseumData::restoreColosseum();
    ChallengeData::restoreChallenge();
    InAppEvent::restoreTankInAppEvent();
    InAppLand::restoreInAppIsland();
    DailyTaskData::restoreDailyTaskData();
    if (Node* offer = TodaysOffer::sharedManager()) addChild(offer);
}

// --- camera ---

void GameNode::stopScrolling() {
    scrollView->forgetTouches();
    scrollView->pause();
}

void GameNode::startScrolling() {
    scrollView->forgetTouches();
    scrollView->resume();
}

Vec2 GameNode::offsetFor(Vec2 point) const {
    return scrollView->limited(middleOfScreen() - point * scale());
}

bool GameNode::isInFocus(Vec2 point) const {
    return offsetFor(point).distance(scrollView->offset()) <= minFocusDistance;
}

void GameNode::setFocusOnPoint(Vec2 point, float seconds, bool force) {
    if (isInFocus(point) && !force) return;
    const Vec2 target = offsetFor(point);
    if (seconds == 0) return scrollView->setOffset(target);
    scrollView->moveOffset(target,
                           seconds < 0 ? target.distance(scrollView->offset()) / focusSpeed : seconds);
}

void GameNode::scrollBy(Vec2 distance, float seconds) {
    scrollView->moveOffset(scrollView->limited(scrollView->offset() + distance), seconds);
}

void GameNode::setScaleWithAnimation(float newZoom, float seconds) {
    scrollView->moveZoom(newZoom, seconds);
}

float GameNode::zoom() {
    const auto& island = GameApplication::sharedApplication()->gameNode;
    return island && island->scale() > 0 ? island->scale() : 1;
}

// --- placing new objects ---

void GameNode::createTileSprite(const ResourceList& cardPrice) {
    GameApplication* application = GameApplication::sharedApplication();
    const int state = application->gameState;
    if (Building* moving = Building::movingBuilding()) moving->giveUpMove();
    application->gameState = IslandMode::normal;
    if (application->pendingEggProductIds.empty()) return;
    NewObject* object = NewObject::create(state, application->pendingEggProductIds.front(), cardPrice);
    if (!object) return;
    addChild(object);
    if (!object->placeInView()) suggestMakingSpace();
}

void GameNode::suggestMakingSpace() {
    PLOMFirebaseManager::sendAnalyticsEvent("removeTreeAlert",
                                            std::to_string(PlayerState::currentUser->level),
                                            std::to_string(sessionNumber()), 1);
    showAlert("Make some space", "Please remove trees/rocks or rearrange your island.",
              {{"OK", [this] { showNearestTree(); }}}, this);
}

void GameNode::showNearestTree() {
    const auto& labs = IslandRecords::breedLabs;
    const Cell middle = PLOMTiledMap::sharedManager()->tilePosFromLocation(middleOfScreen());
    const int tree = OuterDecor::showNearestTo(
        labs.empty() ? middle : Cell{labs.front()->activeDecor.tilex, labs.front()->activeDecor.tiley});
    PLOMFirebaseManager::sendAnalyticsEvent(
        "gaeOuterDecorGameNode",
        std::to_string(tree) + "," + std::to_string(IslandRecords::outerDecors.size()), "0", 1);
}

void GameNode::cancelPlacing() {
    const int state = GameApplication::sharedApplication()->gameState;
    if (Building* moving = Building::movingBuilding())
        moving->giveUpMove();
    else if (state == IslandMode::buyingEgg)
        EggPurchase::cancel();
    else if (state != IslandMode::normal)
        HomeChoice::cancel();
    PlacedNode::resetHighLightSelf();
    if (ExpandButtonManager* shortcuts = ExpandButtonManager::sharedManager()) shortcuts->hideExpandPanel();
}

// --- timers ---

void GameNode::productLandCollectCoin(float) {
    for (const auto& land : IslandRecords::productLands)
        if (land->node) land->node->loadCollectCoin();
}

void GameNode::viewAdSchedule(float) {
    GameApplication* application = GameApplication::sharedApplication();
    if (const auto holder = application->videoIconHolder)
        PlacedNode::callSubClassFunction(PlacedNode::Call::removeVideoIcon, *holder);
    application->videoIconActive = true;
    const auto& lands = IslandRecords::productLands;
    if (TagManager::getGameHudAdsBtnType() != 1 || lands.empty()) return;
    if (const auto& land = lands[Random::system() % lands.size()]->node) land->showViewAdIcon();
    if (application->hud) application->hud->loadAdButton();
}

void GameNode::startViewAdSchedule(float) {
    schedule(&GameNode::viewAdSchedule,
             GameApplication::isTestMode() ? videoIconSecondsInTests : videoIconSeconds);
}

void GameNode::restartViewAdSchedule() {
    GameApplication* application = GameApplication::sharedApplication();
    application->videoIconActive = false;
    if (const auto holder = application->videoIconHolder)
        PlacedNode::callSubClassFunction(PlacedNode::Call::removeVideoIcon, *holder);
    unschedule(&GameNode::viewAdSchedule);
    scheduleOnce(&GameNode::startViewAdSchedule, restartSeconds);
}

void GameNode::loadFirstAd(float) {
    GameApplication* application = GameApplication::sharedApplication();
    if (application->currentUser->level >= levelOfFirstAd && !application->adsStarted) {
        AdsIsland::loadAdsIsland();
        application->adsStarted = true;
        GDPRConsentManager::getConsent();
    }
    Reminders::remindOfAllButEggs();
}

void GameNode::objectIsCulling(bool pause) {
    cullingIndex = 0;
    cullingPause = pause;
    schedule(&GameNode::cullNext, cullingSeconds);
}

void GameNode::cullNext(float) {
    const auto& dragons = IslandRecords::activeProducts;
    if (cullingIndex >= dragons.size()) return unschedule(&GameNode::cullNext);
    if (const auto& figure = dragons[cullingIndex++]->node) figure->pauseBody(cullingPause);
}

// --- touches and keys ---

bool GameNode::onTouchBegan() {
    GameApplication* application = GameApplication::sharedApplication();
    if (application->gameState == IslandMode::normal) {
        if (!application->objectTouch) {
            PlacedNode::resetHighLightSelf();
            Goal::sharedManager()->removeGoalAssistence(false);
        }
        PLOMRateApp::loadAlert();
    }
    if (ExpandButtonManager* shortcuts = ExpandButtonManager::sharedManager()) shortcuts->hideExpandPanel();
    // Claims the touch only to show a hidden HUD again when it ends.
    return application->hudHidden;
}

void GameNode::endTouch() {
    GameApplication::sharedApplication()->objectTouch = nullptr;
    startScrolling();
}

void GameNode::onBackKey() {
    GameApplication* application = GameApplication::sharedApplication();
    if (application->isOwnAdVideoPlaying || !application->hud) return;
    if (QuitPromoPanel* open = QuitPromoPanel::sharedManager())
        open->close();
    else
        showOnHud(QuitPromoPanel::create(), quitPanelZ);
    playSound("click.mp3");  // last, because opening the panel pauses all playing sounds
}
