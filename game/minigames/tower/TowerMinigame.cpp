#include "game/minigames/tower/TowerMinigame.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/minigames/duel/DuelLevels.h"
#include "game/minigames/frame/DriftingClouds.h"
#include "game/reporting/PLOMNetworking.h"

namespace {

constexpr StoredNumber storedLevel{"Tower_Minigame_Level_", 1}, tutorialCount{"Tower_Minigame_Tutorial", 1};
constexpr int reportedGames = 5;  // only the first ones are reported to the server

constexpr Size cell = DuelGame::towerCell;
constexpr float groundHeight = 100, roofHeight = 150, towerX = 148, boardWidth = 640, lowTowersZoom = 1.07f;
constexpr int lowTowersFloors = 2;
// Relative to the middle of a floor.
constexpr float floorY = -58;
constexpr Vec2 playerSpot{-72, floorY}, guardSpot{-8, floorY - 6}, enemySpot{50, floorY},
    guardedSpot{70, floorY}, coinsPlace{-30, -12};
constexpr float coinsScale = 0.7f, guardScale = 0.8f, guardedScale = 0.9f;
constexpr float charge = 20, levelAside = 52, adviceX = -125;

Sprite* addPiece(Node& parent, std::string_view name, Vec2 place = {}, int z = 0) {
    return parent.add(Sprite::create(imagesMinigameTowerMinigamePath + name), place, z);
}

Vec2 floorMiddle(float x, int floor) {
    return {x, groundHeight + (static_cast<float>(floor) + 0.5f) * cell.height};
}

// Adds a tower's base and roof. Returns the roof.
Node* addBaseAndRoof(Node& board, const std::string& side, float x, int floors) {
    addPiece(board, side + "-tower-base.png", {x, groundHeight})->setAnchor(0.5f, 1);
    Node* roof =
        addPiece(board, side + "-tower-tomb.png", floorMiddle(x, floors) - Vec2{0, cell.height / 2 + 3});
    roof->setAnchor(0.5f, 0);
    return roof;
}

}  // namespace

bool TowerMinigame::init() {
    if (!initDuel({.id = MinigameId::tower,
                   .name = "TowerMinigame",
                   .event = "tower",
                   .background = imagesMinigameTowerMinigamePath + "minigame-bg.png"},
                  {.charge = charge, .levelAside = levelAside}, DuelLevels::tower(storedLevel.get())))
        return false;
    if (background) addDriftingClouds(*background);
    const int floors = static_cast<int>(match.enemies.size());
    loadBoard({floors <= lowTowersFloors ? boardWidth / lowTowersZoom : boardWidth,
               floorMiddle(0, std::max(floors, 3)).y + roofHeight - cell.height / 2},
              0);
    Node* firstFloor = loadPlayerTower();
    loadEnemyTower();
    loadPlayer(*firstFloor, {0, floorY});
    loadTutorial();
    return true;
}

Node* TowerMinigame::loadPlayerTower() {
    playerTop = addBaseAndRoof(*board, "player", -towerX, 1);
    Node* floor = addGround(floorMiddle(-towerX, 0), 1);
    addPiece(*floor, "player-tower-cell-back.png");
    addPiece(*floor, "player-tower-cell.png");
    return floor;
}

void TowerMinigame::loadEnemyTower() {
    const int floors = static_cast<int>(match.enemies.size());
    enemyTop = addBaseAndRoof(*board, "enemy", towerX, floors);
    for (int index = 0; index < floors; ++index) loadEnemyCell(index);
}

void TowerMinigame::loadEnemyCell(int index) {
    const DuelMatch::Enemy& enemy = match.enemies[index];
    // Lower floors are drawn in front, because an enemy's level may overlap the floor above.
    Node* floor = addGround(floorMiddle(towerX, index), rubbleZ - 1 - index);
    addPiece(*floor, "tower-cell-back.png");
    addPiece(*floor, "tower-cell.png")->setName("imgCell");
    if (index == match.strongestEnemy()) addPiece(*floor, "cell-coins.png", coinsPlace)->setScale(coinsScale);

    const bool isGuarded = enemy.guardLevel != 0;
    Stand& stand = addStand(*floor, {-cell.width / 2, -cell.height / 2, cell.width, cell.height},
                            isGuarded ? guardedSpot : enemySpot, playerSpot);
    if (isGuarded) {
        stand.guard = floor->add(DuelDragon::create(DuelDragon::Side::enemy, enemy.kind, enemy.guardLevel),
                                 guardSpot, 2);
        stand.guard->setScale(guardScale);
        stand.enemy->setScale(guardedScale);
    }
    stand.highlight = addPiece(*floor, "tower-cell-highlight.png", {}, 1);
    stand.highlight->setVisible(false);
}

void TowerMinigame::loadTutorial() {
    if (tutorialCount.get() > DuelTutorial::lessons) return;
    const int level = std::max(storedLevel.get(), 1);
    const float aboveRoofs = std::max(playerTop->y() + roofHeight, enemyTop->y() + roofHeight / 2);
    tutorial->showTutorialText(level, {adviceX, aboveRoofs});
    if (level == 1) showTutorialHand();
}

float TowerMinigame::prepareFight(int) {
    const float seconds = collapse(cell.height);
    if (seconds == 0) return 0;
    enemyTop->run(moveBy(slideSeconds, {0, -cell.height}));
    playerTop->run(moveBy(slideSeconds, {0, cell.height}));
    return seconds;
}

void TowerMinigame::storeWin() {
    storedLevel.set(DuelLevels::levelAfter(storedLevel.get()));
    DuelTutorial::passLesson(tutorialCount);
}

void TowerMinigame::reportEnd() {
    const StoredNumber finished{towerCompleteIdKey};
    if (finished.get() >= reportedGames) return;
    finished.set(finished.next());
    PLOMNetworking::getInstance()->sendCustomEvent("tower_complete_" + std::to_string(finished.get()));
}
