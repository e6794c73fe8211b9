#include "game/minigames/bridge/BridgeCross.h"

#include "engine/action/Action.h"
#include "engine/physics/PhysicsWorld.h"
#include "game/app/Constants.h"
#include "game/minigames/frame/DriftingClouds.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/MinigameEffects.h"

namespace {

constexpr StoredNumber bridgeLevel{"BridgeCroossLevel", 0}, winCounter{"BridgeCross_Minigame_Level_", 0};
constexpr int counterWrap = 10000;

constexpr float deckRise = 80;  // the deck's middle above the panel's middle
// Relative to the middle of the deck.
constexpr Vec2 startPlace{-212, 10}, goalPlace{170, 10}, gapPlace{0, 10}, treasurePlace{262, 52},
    trayPlace{0, -400};
constexpr float dragonScale = 1, treasureWidth = 110, trayScale = 0.95f, cardDistance = 200;
constexpr float dragOffset = 75;  // keeps the brick visible above the finger
constexpr float gravity = -980, walkSeconds = 2, endSeconds = 2, collapseSeconds = 1, fallDepth = 440;
constexpr int dragonZ = 1, trayZ = 2, brickZ = 3, effectZ = 100;

void playBridgeSound(const std::string& file) {
    Minigame::playGameSound("BridgeCross/" + file);
}

}  // namespace

bool BridgeCross::init() {
    if (!initMinigame({.id = MinigameId::bridgeCross,
                       .name = "BridgeCross",
                       .event = "bridge_cross",
                       .background = imagesMinigameBridgeCrossPath + "bg-bridgecross.png",
                       .music = "BridgeCross/bg-music-bridge-cross.mp3",
                       .endPanelSeesOldCount = true}))
        return false;
    const auto& level = BridgeCrossGameLevel::numbered(bridgeLevel.row(BridgeCrossGameLevel::count));
    startsYoung = bridgeLevel.get() % 2 != 0;
    if (background) addDriftingClouds(*background, imagesMinigameBridgeCrossPath + "cloud.png", 250);
    canvas = &DesignCanvas::addTo(*this, panelSize.middle() + scaled(0, deckRise));
    patternBridge = canvas->add(PatternBridge::create(level), {});
    canvas->picture(storePlayerSelectionGameOverPath + "win-resource-coin-variant.png",
                    {treasurePlace, treasureWidth});
    loadBtnPattern(level);
    loadPlayer(startsYoung ? DragonAge::young : DragonAge::adult, startPlace, DragonSequence::resting);
    if (bridgeLevel.get() == bridgeLevel.first) loadHint(level);
    PhysicsWorld::ofRunningScene().configure({0, scaled(gravity)}, PhysicsWorld::Stepping::everyFrame);
    return true;
}

void BridgeCross::loadBtnPattern(const BridgeCrossGameLevel& level) {
    holder = canvas->add(Sprite::create(imagesMinigameBridgeCrossPath + "holder.png"), trayPlace, trayZ);
    holder->setScale(trayScale);
    float x = -cardDistance * static_cast<float>(level.btnInfo.size() - 1) / 2;
    for (const BridgeCrossGameLevel::Stock& stock : level.btnInfo) {
        PatternBrickBtn* button = holder->add(PatternBrickBtn::create(stock), holder->middle() + Vec2{x, 0});
        button->setName("brick-" + std::to_string(static_cast<int>(stock.kind)));
        brickButtons.emplace_back(button);
        x += cardDistance;
    }
}

void BridgeCross::loadPlayer(int ageLevel, Vec2 place, int sequence) {
    if (player) player->removeFromParent();
    player = canvas->add(Node::create(), place, dragonZ);
    player->setName("player");
    body = player->add(createChosenDragon(ageLevel), {});
    body->setScale(-dragonScale, dragonScale);
    body->startNewAnimation(sequence);
}

void BridgeCross::loadHint(const BridgeCrossGameLevel& level) {
    hintHand =
        HintHand::addDragging(*canvas, {trayPlace, level.slots.front().place - Vec2{0, dragOffset}}, 1, 1);
}

bool BridgeCross::fingerDown(Vec2 place) {
    const auto button =
        std::ranges::find_if(brickButtons, [&](const auto& card) { return card->covers(toWorld(place)); });
    if (button == brickButtons.end()) return false;
    draggedFrom = *button;
    draggedBrick = canvas->add(PatternBrick::createLoose(draggedFrom->kind()), {}, brickZ);
    playBridgeSound("element-pick.mp3");
    fingerMoved(place);
    return true;
}

void BridgeCross::fingerMoved(Vec2 place) {
    draggedBrick->setPosition(canvas->toNode(toWorld(place)) + Vec2{0, dragOffset});
    patternBridge->showWhitePattern(draggedBrick->kind(), draggedBrick->toWorld({}));
}

void BridgeCross::fingerUp(Vec2 place) {
    fingerMoved(place);
    if (patternBridge->checkProperbrick(draggedBrick->toWorld({}), draggedBrick->kind())) spendBrick();
    fingerLost();
}

void BridgeCross::fingerLost() {
    draggedBrick->removeFromParent();
    patternBridge->hideWhitePattern();
}

// Takes a brick from its card. An empty card is removed, and the cards to its right close the gap.
void BridgeCross::spendBrick() {
    playBridgeSound("element-placed.mp3");
    if (hintHand) hintHand->removeFromParent();
    draggedFrom->decreaseAmount();
    if (draggedFrom->isAvailable()) return;
    for (const auto& button : brickButtons)
        if (button->x() > draggedFrom->x()) button->setX(button->x() - cardDistance);
    std::erase(brickButtons, draggedFrom.get());
    draggedFrom->removeFromParent();
    if (brickButtons.empty()) loadGoBtn();
}

void BridgeCross::loadGoBtn() {
    holder->removeFromParent();
    playButton = canvas->button(
        {.name = "go", .picture = imagesMinigameBridgeCrossPath + "play-txt.png", .at = trayPlace},
        [this] { checkGameOver(); });
}

void BridgeCross::checkGameOver() {
    playBridgeSound("go-button.mp3");
    playButton->setVisible(false);
    if (patternBridge->checkPatternIsComplete()) {
        walkTo(goalPlace);
        after(walkSeconds, [this] { evolveAnimation(); });
    } else if (patternBridge->isDeckComplete()) {
        walkTo(gapPlace);
        after(walkSeconds, [this] { fall(); });
    } else {
        patternBridge->showAnimation();
        lose(collapseSeconds);
    }
}

void BridgeCross::walkTo(Vec2 place) {
    body->startNewAnimation(DragonSequence::walking);
    player->run(moveTo(walkSeconds, place));
}

void BridgeCross::fall() {
    patternBridge->showAnimation();
    body->startNewAnimation(DragonSequence::wincing);
    const Vec2 from = player->position();
    player->run(
        sequence(delay(0.1f),
                 together(rotateBy(0.1f, -60), curveTo(0.5f, from, from + Vec2{0, 20}, from - Vec2{0, 50})),
                 moveTo(endSeconds, from - Vec2{0, fallDepth})));
    lose(endSeconds);
}

void BridgeCross::evolveAnimation() {
    const Vec2 place = player->position();
    addEvolveFlash(*canvas, place, 1, effectZ);
    after(evolveSeconds, [this, place] {
        loadPlayer(startsYoung ? DragonAge::adult : DragonAge::legendary, place, DragonSequence::happy);
        body->addShadow();
    });
    playBridgeSound("get-treasure.mp3");
    win(endSeconds, [] {
        bridgeLevel.set(bridgeLevel.next());
        winCounter.set(winCounter.next() % counterWrap);
    });
}
