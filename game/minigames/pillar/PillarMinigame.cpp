#include "game/minigames/pillar/PillarMinigame.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "game/app/Constants.h"
#include "game/minigames/duel/DuelLevels.h"
#include "game/minigames/frame/DriftingClouds.h"

namespace {

constexpr StoredNumber storedLevel{"Pillar_Minigame_Level_", 1}, tutorialCount{"Pillar_Minigame_Tutorial", 1};

constexpr float pillarWidth = 200, lowestTop = 370, rowDistance = 210, bossRoom = 270, sideRoom = 70,
                minWidth = 740;
// The part of the pillar's picture that is repeated downwards, in pixels from the picture's top left.
constexpr Rect shaft{0, 184, 200, 136};
constexpr float cloudBandShare = 0.75f;  // share of the band's height that is above the window's lower edge
// Touch area relative to the middle of a pillar's top. It doesn't cover the level of the dragon in the row
// below.
constexpr Rect pillarTarget{-100, -35, 200, 205};
constexpr float playerX = 58, stepAside = 42, bossScale = 1.6f, dragonScale = 1.15f;
constexpr Vec2 bossBeside{235, 0}, bossAbove{105, 120};
constexpr Vec2 adviceFoot{-170, 190};  // relative to the middle of the highest pillar's top

Sprite* addPiece(Node& parent, std::string_view name, Vec2 place, int z = 0) {
    return parent.add(Sprite::create(imagesMinigamePillarMinigamePath + name), place, z);
}

float topOfRow(int row) {
    return lowestTop + rowDistance * static_cast<float>(row);
}

}  // namespace

bool PillarMinigame::init() {
    if (!initDuel({.id = MinigameId::pillar,
                   .name = "PillarMinigame",
                   .event = "coin_chest_takeover",
                   .background = imagesMinigamePillarMinigamePath + "bg-1.png"},
                  {.allBreatheFire = false}, DuelLevels::pillar(storedLevel.get())))
        return false;
    if (background) addDriftingClouds(*background);
    loadContents();
    loadCloudBand();
    showTutorial();
    return true;
}

// Adds the pillars row by row from the bottom. The player's pillar is the middle one in this order.
void PillarMinigame::loadContents() {
    const int enemies = static_cast<int>(match.enemies.size()), playerSlot = (enemies + 1) / 2;
    int rows = 1;
    while (rows * (rows + 1) / 2 <= enemies) ++rows;
    loadBoard({std::max(static_cast<float>(rows) * pillarWidth + sideRoom, minWidth),
               topOfRow(std::max(rows - 1, 2)) + bossRoom},
              0.3f);
    for (int slot = 0, row = 0, column = 0; slot <= enemies; ++slot) {
        const int inRow = rows - row;
        const Vec2 top{(static_cast<float>(column) - static_cast<float>(inRow - 1) / 2) * pillarWidth,
                       topOfRow(row)};
        Node* pillar = addPillar(slot == playerSlot ? "player-pillar.png" : "enemy-pillar.png", top, inRow);
        if (slot == playerSlot)
            loadPlayer(*pillar, {});
        else
            slot == enemies ? loadBoss(*pillar) : loadEnemy(*pillar);
        if (++column < inRow) continue;
        column = 0;
        ++row;
    }
    player->setScale(dragonScale);
    player->face(stands.front().ground->x() < player->parent()->x() ? DuelDragon::left : DuelDragon::right);
}

void PillarMinigame::loadCloudBand() {
    const Size window = Stage::windowSize();
    Sprite* band =
        addPiece(*this, "cloud-layer.png", Vec2{window.width / 2, 0} - Stage::safeArea().origin(), 2);
    band->setAnchor(0.5f, 1 - cloudBandShare);
    band->setScale(window.width / band->size().width, deviceScale());
}

Node* PillarMinigame::addPillar(std::string_view picture, Vec2 top, int z) {
    Node* pillar = addGround(top, z);
    Sprite* head = addPiece(*pillar, picture, {0, 6});
    head->setAnchor(0.5f, 1);
    const float windowBottom = pillar->toNode(-Stage::safeArea().origin()).y;
    for (float y = head->y() - head->size().height + 1; y > windowBottom; y -= shaft.height - 1)
        pillar->add(Sprite::create(head->texture(), shaft), {0, y})->setAnchor(0.5f, 1);
    return pillar;
}

// Enemies look towards the middle, and the player lands on that side.
void PillarMinigame::loadEnemy(Node& pillar) {
    const float facing = pillar.x() > 0 ? DuelDragon::left : DuelDragon::right;
    addPiece(pillar, "layer.png", {0, -18}, 1)->setName("top");
    Stand& stand = addStand(pillar, pillarTarget, {}, {facing * playerX, 0});
    stand.stepAside = -facing * stepAside;
    stand.winnerSpot = {};
    stand.enemy->face(facing);
    stand.enemy->setScale(dragonScale);
}

void PillarMinigame::loadBoss(Node& pillar) {
    const Vec2 seat = pillar.x() > 0 ? bossAbove : bossBeside;
    addPiece(pillar, "layer.png", {0, -18}, 1)->setName("top");
    addPiece(pillar, "cloud.png", seat - Vec2{0, 5}, -1);
    addPiece(pillar, "treasure.png", {20, 38})->setScale(0.6f);
    Rect target = pillarTarget;
    target.width += seat.x + 20;
    target.height += seat.y + 50;
    addStand(pillar, target, seat, {-playerX, 0}).enemy->setScale(bossScale);
}

void PillarMinigame::showTutorial() {
    const int lesson = tutorialCount.get();
    if (lesson > DuelTutorial::lessons) return;
    tutorial->showTutorialText(lesson, adviceFoot + Vec2{0, stands.back().ground->y()});
    if (storedLevel.get() == 1) showTutorialHand();
}

void PillarMinigame::removeEnemy(int index) {
    DuelGame::removeEnemy(index);
    stands[index].ground->childByName("top")->removeFromParent();
}

// The dragon is thrown off the pillar and falls through the clouds.
float PillarMinigame::showPlayerDeathAnimation() {
    constexpr float throwSeconds = 0.5f, fallSeconds = 1.5f, mournSeconds = 0.5f;
    const float back = -player->facing();
    const float belowWindow = board->toNode(-Stage::safeArea().origin()).y - pillarWidth;
    player->setAirborne(true);
    player->run(sequence(together(curveBy(throwSeconds, {75 * back, 50}, {125 * back, 100}, {200 * back, 0}),
                                  rotateBy(0.3f, 90 * back)),
                         call([this] { player->countLevelDown(); }),
                         easeIn(moveTo(fallSeconds, {player->x() + 250 * back, belowWindow}), 1.5f)));
    return throwSeconds + fallSeconds + mournSeconds;
}

void PillarMinigame::storeWin() {
    storedLevel.set(DuelLevels::levelAfter(storedLevel.get()));
    DuelTutorial::passLesson(tutorialCount);
}
