#include "game/minigames/rescue/RescueMission.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "game/app/Constants.h"
#include "game/minigames/duel/DuelLevels.h"
#include "game/ui/Scenery.h"

namespace {

constexpr StoredNumber storedLevel{"Rescue_Minigame_Level_", 1}, tutorialCount{"Rescue_Mission_Tutorial", 1};

// Three columns are visible at a time.
constexpr Size boardSize{720, 1040};
constexpr float columnDistance = 232, rowDistance = 260, middleRow = 400, cageShift = 5;
constexpr Vec2 start{-columnDistance - 10, middleRow};
// `adviceRise`: above the highest enemy of the first column.
constexpr float adviceX = -100, adviceRise = 190;
constexpr int wallPictures = 3;
// Relative to the middle of a platform's top.
constexpr Rect platformTarget{-110, -70, 220, 230}, cageTarget{-120, -70, 240, 330};
constexpr Vec2 playerSpot{-58, 0}, cageSide{-140, 0}, bubbleTip{-20, 255};
constexpr float stepAside = 45, dragonScale = 1.15f, prisonerScale = 1.3f, cageScale = 0.85f,
                bubbleScale = 0.8f;
constexpr float shiftSeconds = 0.5f;

Sprite* addPiece(Node& parent, std::string_view name, Vec2 foot, int z, float size = 1) {
    Sprite* piece = parent.add(Sprite::create(imagesMinigameRescueMissionPath + name), foot, z);
    piece->setAnchor(0.5f, 0);
    piece->setScale(size);
    return piece;
}

}  // namespace

bool RescueMission::init() {
    if (!initDuel({.id = MinigameId::rescueMission, .name = "RescueMission", .event = "rescue_mission"},
                  {.allBreatheFire = false}, DuelLevels::rescue(storedLevel.get())))
        return false;
    loadBG();
    loadBoard(boardSize, 0.5f);
    loadContents();
    loadPlayer(*addPlatform(start), {});
    player->setScale(dragonScale);
    showTutorial();
    return true;
}

void RescueMission::loadBG() {
    const Size window = Stage::windowSize();
    walls = add(Node::create(), -Stage::safeArea().origin());
    float x = window.width / 2;
    for (int i = 0; i < wallPictures; ++i) {
        Sprite* wall = addPiece(*walls, "bg.png", {x, 0}, 0);
        fillRoom(*wall, window);
        x += sizeInParent(*wall).width - 1;  // overlaps the next one by a pixel, so that no gap is visible
    }
}

// Adds two enemies in the first column, three in the second, and so on, and the cage after the last column.
void RescueMission::loadContents() {
    float x = start.x + columnDistance;
    for (int remaining = static_cast<int>(match.enemies.size()) - 1, capacity = 2; remaining > 0;
         remaining -= capacity++) {
        const int count = std::min(remaining, capacity);
        for (int row = 0; row < count; ++row) {
            const float y =
                middleRow + (static_cast<float>(row) - static_cast<float>(count - 1) / 2) * rowDistance;
            Stand& stand = addStand(*addPlatform({x, y}), platformTarget, {}, playerSpot);
            stand.stepAside = stepAside;
            stand.winnerSpot = {};
            stand.enemy->setScale(dragonScale);
        }
        x += columnDistance;
    }
    loadCage({x + cageShift, middleRow});
}

Node* RescueMission::addPlatform(Vec2 place) {
    Node* platform = addGround(place, 1);
    addPiece(*platform, "layer.png", {0, 8}, 0)->setAnchor(0.5f, 1);
    return platform;
}

void RescueMission::loadCage(Vec2 place) {
    Node* platform = addPlatform(place);
    DuelDragon& prisoner = *addStand(*platform, cageTarget, {0, 12}, cageSide).enemy;
    prisoner.setScale(prisonerScale);
    Sprite* bubble = addPiece(*platform, "speechBubble.png", bubbleTip, 4, bubbleScale);
    Label* cry = bubble->add(createLabel("HELP", 44), bubble->middle() + Vec2{0, 14});
    cry->setTextColor(parchmentInk);
    cry->shrinkToFit({bubble->size().width * 0.8f, 0});
    bubble->run(forever(sequence(scaleTo(0.4f, 1.1f * bubbleScale), scaleTo(0.4f, bubbleScale))));
    cageParts = {bubble, addPiece(*platform, "cage.png", {}, 1, cageScale),
                 addPiece(*platform, "cage-front.png", {}, 3, cageScale)};
    prisoner.showLevelOver(*platform, 4);
}

void RescueMission::showTutorial() {
    if (tutorialCount.get() > DuelTutorial::lessons) return;
    const Node& highest = *stands[std::min<size_t>(1, stands.size() - 2)].ground;
    tutorial->showTutorialText(tutorialCount.get(), {adviceX, highest.y() + adviceRise});
    showTutorialHand();
}

void RescueMission::removeEnemy(int index) {
    if (index < std::ssize(stands) - 1) return DuelGame::removeEnemy(index);
    for (const auto& part : cageParts) part->removeFromParent();
    stands[index].enemy->play(DragonSequence::happy);
    playGameSound("power-up-dragon.mp3");
}

// Living enemies never leave the view, because their levels may be needed.
void RescueMission::showRemainingEnemies() {
    float leftmost = player->parent()->x();
    for (size_t i = 0; i < stands.size(); ++i)
        if (!match.enemies[i].beaten) leftmost = std::min(leftmost, stands[i].ground->x());
    const float cageAtRightEdge = stands.back().ground->x() - cageShift - 2 * columnDistance;
    moveViewTo(std::min(leftmost, cageAtRightEdge));
}

void RescueMission::moveViewTo(float leftColumn) {
    const float shift = (leftColumn - start.x) * board->scale();
    board->stopAllActions();
    board->run(moveTo(shiftSeconds, {panelSize.width / 2 - shift, board->y()}));
    walls->stopAllActions();
    walls->run(moveTo(shiftSeconds, -Stage::safeArea().origin() - Vec2{shift, 0}));
}

float RescueMission::showPlayerDeathAnimation() {
    constexpr float mournSeconds = 0.8f;
    vanish();
    return mournSeconds;
}

void RescueMission::storeWin() {
    storedLevel.set(DuelLevels::levelAfter(storedLevel.get()));
    DuelTutorial::passLesson(tutorialCount);
}
