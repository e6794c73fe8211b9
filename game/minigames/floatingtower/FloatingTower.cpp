#include "game/minigames/floatingtower/FloatingTower.h"

#include <array>

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/minigames/duel/DuelLevels.h"
#include "game/minigames/frame/DriftingClouds.h"

namespace {

constexpr StoredNumber storedLevel{"Float_Tower_Minigame_Level_", 1},
    storedProgress{"Float_Minigame_Progress_"};

constexpr Size boardSize{660, 1120};
constexpr Vec2 startTile{0, 100};
// From bottom to top.
constexpr Vec2 floatingTowerCellPositions[] = {{-215, 205}, {215, 205},  {0, 310},   {-215, 410}, {215, 410},
                                               {0, 515},    {-215, 615}, {215, 615}, {0, 720},    {0, 940}};
constexpr int tiles = std::size(floatingTowerCellPositions), topTile = tiles - 1;
constexpr std::array<bool, tiles> carriesEnemy{true, false, true, false, true, true, false, true, true, true};
// Relative to the middle of a tile's upper face.
constexpr Vec2 tileMiddle{0, -24}, enemySpot{0, -4}, playerSpot{-58, -4}, treasureSpot{-60, 30};
constexpr Rect tileTarget{-105, -75, 210, 205};
constexpr float tileHeight = 120, stepAside = 45, charge = 25, bossSize = 1.2f, floatDepth = 20,
                floatSeconds = 2;

}  // namespace

bool FloatingTower::init() {
    if (!initDuel({.id = MinigameId::floatingTower,
                   .name = "FloatingTower",
                   .event = "floating_land_takeover",
                   .background = imagesMinigameFloatingTowerPath + "bg-floatingtower.png"},
                  {.tapAttacks = false, .charge = charge, .pauseAfterWin = 0.7f},
                  DuelLevels::floatingTower(storedLevel.get())))
        return false;
    PLOMFirebaseManager::sendAnalyticsEvent("MiniGameBattlePlay");
    if (background) addDriftingClouds(*background);
    loadBoard(boardSize, 0.5f);
    loadEnemyTower();
    loadPlayer(*addTile(startTile, tiles + 1, 1), enemySpot);
    player->showLevelAtFeet();
    if (storedLevel.get() < 2) showTutorialHand();
    if (getDropAnimationEnabled()) dropInFrom(static_cast<int>(stands.size()) - 1);
    return true;
}

Node* FloatingTower::addTile(Vec2 place, int z, float size) {
    Node* tile = addGround(place, z);
    Sprite* picture =
        tile->add(Sprite::create(imagesMinigameFloatingTowerPath + "tile.png"), tileMiddle * size);
    picture->setName("imgCell");
    picture->setScale(size);
    return tile;
}

void FloatingTower::loadEnimyPosition() {
    constexpr int steps = 6;
    constexpr Vec2 lowest{-230, 355}, step{75, 65};
    for (int i = 0; i < steps; ++i) addTile(lowest + step * static_cast<float>(i), steps - i, 1);
}

void FloatingTower::loadEnemyTower() {
    auto cellFlags = carriesEnemy;
    for (int i = 0; i < topTile; ++i) std::swap(cellFlags[i], cellFlags[Random::system() % topTile]);
    for (int i = 0; i < tiles; ++i) {
        Node* tile = addTile(floatingTowerCellPositions[i], tiles - i, i == topTile ? bossSize : 1);
        if (cellFlags[i]) loadEnemy(*tile, i == topTile);
        const float pause = static_cast<float>(Random::between(1, 10)) / 10;
        tile->run(forever(sequence(delay(pause), moveBy(floatSeconds, {0, -floatDepth}),
                                   moveBy(floatSeconds, {0, floatDepth}))));
    }
}

void FloatingTower::loadEnemy(Node& tile, bool isBoss) {
    const float size = isBoss ? bossSize : 1;
    Stand& stand = addStand(tile, tileTarget, enemySpot, playerSpot * size);
    stand.highlight =
        tile.add(Sprite::create(imagesMinigameFloatingTowerPath + "shadow.png"), tileMiddle * size, 1);
    stand.highlight->setScale(size);
    stand.highlight->setVisible(false);
    stand.enemy->setScale(size);
    stand.enemy->showLevelAtFeet();
    if (!isBoss) {
        stand.stepAside = stepAside;
        stand.winnerSpot = enemySpot;
        return;
    }
    stand.enemy->setX(stepAside * size);
    tile.add(Sprite::create(storePlayerSelectionGameOverPath + "win-resource-coin-variant.png"), treasureSpot,
             1)
        ->setScale(0.5f);
}

float FloatingTower::prepareFight(int) {
    return collapses ? collapse(tileHeight) : 0;
}

void FloatingTower::storeWin() {
    storedLevel.set(storedLevel.next());
    storedProgress.set(storedLevel.get());
}
