#include "game/minigames/drawandfight/DrawAndFight.h"

#include "engine/action/Action.h"
#include "engine/scene/DrawNode.h"
#include "game/app/Constants.h"
#include "game/minigames/frame/PlayerSelection.h"
#include "game/ui/FighterAnimation.h"
#include "game/ui/MinigameEffects.h"

namespace {

constexpr StoredNumber storedLevel{"Draw_And_Fight_Level_", 1},
    tutorialComplete{"DrawAndFight_Tutorial_Complete_"};
constexpr int levels = std::size(drawAndFightLevels), minMergedFoods = 2;

constexpr Size boardSize{640, 960}, maxFoodAreaSize{520, 480};
// Relative to the middle of the board's lower edge, but `mouth` is relative to the dragon's feet.
constexpr Vec2 foodAreaPlace{0, 400}, dragonPlace{-200, 670}, enemyPlace{200, 670}, mouth{35, 60};
constexpr float dragonScale = 0.85f, largestZoom = 2.6f, fightDistance = 170;
constexpr float foodScale = 0.21f, takenScale = 0.25f, mergedScale = 0.5f, mergedGrowth = 0.01f,
                lineRadius = 3;
constexpr Color4B lineColor{61, 28, 34};

constexpr float lineSeconds = 0.4f, gatherSeconds = 0.3f, mergedPause = 1.1f, flightSeconds = 1.2f;
// The fight; `chargeStart` and `endSeconds` are counted from the moment when the dragon has eaten.
constexpr float chargeStart = 0.7f, chargeSeconds = 2, blowSeconds = 0.7f, endSeconds = 4.5f;

Sprite* createFood(float scale) {
    Sprite* food = Sprite::create(imagesMinigameDrawAndFightPath + "food.png");
    food->setScale(scale);
    return food;
}

}  // namespace

// --- building ---

bool DrawAndFight::init() {
    if (!initMinigame({.id = MinigameId::drawAndFight,
                       .name = "DrawAndFight",
                       .event = "draw_and_fight",
                       .background = imagesMinigameDrawAndFightPath + "bg.png"}))
        return false;
    const DrawAndFightLevel& level = drawAndFightLevels[storedLevel.row(levels)];
    figure = FoodFigure(level);
    board = addBoard(boardSize);
    loadDragons(level);
    dragonFood();
    if (tutorialComplete.get() == 0) tutorialLabel = addHintText("Draw a line to merge food", 38);
    if (storedLevel.row(levels) == 0) loadHintHand();
    return true;
}

void DrawAndFight::loadDragons(const DrawAndFightLevel& level) {
    dragon = board->add(RankedDragon::create({.kind = PlayerSelection::getPlayingProductId(),
                                              .age = DragonAge::young,
                                              .level = 0,
                                              .isPlayer = true}),
                        dragonPlace, 1);
    enemy = board->add(
        RankedDragon::create({.kind = level.enemyKind, .age = DragonAge::adult, .level = level.enemyPower}),
        enemyPlace, 1);
    dragon->setScale(dragonScale);
    enemy->setScale(dragonScale);
}

void DrawAndFight::dragonFood() {
    foodArea = board->add(Node::create(), foodAreaPlace);
    foodArea->setScale(std::min({largestZoom, maxFoodAreaSize.width / figure.size().width,
                                 maxFoodAreaSize.height / figure.size().height}));
    for (const Vec2 place : figure.places()) {
        Sprite* food = foodArea->add(createFood(foodScale), place);
        food->setName("food-" + std::to_string(foods.size()));
        foods.emplace_back(food);
    }
}

// The first level can only be won with all berries, so the hand shows the line through all of them.
void DrawAndFight::loadHintHand() {
    const Vec2 first = figure.places().front() * foodArea->scale(),
               last = figure.places().back() * foodArea->scale();
    hintHand = HintHand::addDragging(*board,
                                     {foodAreaPlace + first, foodAreaPlace + Vec2{last.x, first.y},
                                      foodAreaPlace + last, foodAreaPlace + Vec2{first.x, last.y}},
                                     1.5f, 1);
}

void DrawAndFight::removeTutorial() {
    if (!has(tutorialLabel)) return;
    tutorialLabel->removeFromParent();
    tutorialComplete.set(1);
}

// --- drawing ---

bool DrawAndFight::fingerDown(Vec2 place) {
    if (!takeFoodAt(place)) return false;
    removeTutorial();
    line = foodArea->add(DrawNode::create(), {}, 1);
    return true;
}

void DrawAndFight::fingerMoved(Vec2 place) {
    const Vec2 lineStart = figure.places()[figure.line().back()];
    if (takeFoodAt(place))
        line->drawSegment(lineStart, figure.places()[figure.line().back()], lineRadius, lineColor);
}

bool DrawAndFight::takeFoodAt(Vec2 place) {
    const auto food = figure.take(foodArea->toNode(toWorld(place)));
    if (food) foods[*food]->setScale(takenScale);
    return food.has_value();
}

void DrawAndFight::fingerUp(Vec2) {
    figure.takeCrossed();
    if (figure.takenCount() < minMergedFoods) return fingerLost();
    if (hintHand) hintHand->removeFromParent();
    setTouchAllowed(false);
    removeLine();
    createMergedFood();
}

void DrawAndFight::fingerLost() {
    figure.clearLine();
    for (const auto& food : foods) food->setScale(foodScale);
    removeLine();
}

void DrawAndFight::removeLine() {
    line->run(sequence(fadeOut(lineSeconds), removeSelf()));
}

// --- the meal and the fight ---

void DrawAndFight::createMergedFood() {
    const Vec2 end = figure.places()[figure.line().back()], place = foodAreaPlace + end * foodArea->scale();
    for (int food = 0; food < std::ssize(foods); ++food)
        if (figure.isTaken(food)) foods[food]->run(sequence(moveTo(gatherSeconds, end), hide()));
    addEvolveFlash(*board, place - Vec2{0, 120}, 1.3f, 2);

    const float size = mergedScale + mergedGrowth * static_cast<float>(figure.line().size() - 1);
    board->add(createFood(0), place, 3)
        ->run(sequence(
            easeBackOut(scaleTo(gatherSeconds, size)), delay(mergedPause - gatherSeconds),
            together(moveTo(flightSeconds, dragonPlace + mouth), scaleTo(flightSeconds, mergedScale)),
            call([this] { dragonFeed(); }), removeSelf()));
}

void DrawAndFight::dragonFeed() {
    dragon->setLevel(figure.takenCount());
    dragon->showGrowthLight(0.9f);
    playGameSound("power-up-dragon.mp3");
    for (const auto& food : foods) food->run(fadeOut(0.5f));
    if (dragon->level() > enemy->level()) {
        after(evolveSeconds, [this] { dragon->growTo(DragonAge::adult); });
        startFight(*dragon, *enemy);
        win(endSeconds, [] { storedLevel.set(storedLevel.nextOf(levels)); });
    } else {
        startFight(*enemy, *dragon);
        lose(endSeconds);
    }
}

void DrawAndFight::startFight(RankedDragon& winner, RankedDragon& loser) {
    const Vec2 front = loser.position() + Vec2{std::copysign(fightDistance, winner.x()), 0};
    const auto strike = [&winner] {
        winner.play(DragonSequence::striking);
        playHitSound();
    };
    const auto fall = [this, &winner, &loser] {
        addEffect(*board, createPuff(), loser.position() - Vec2{0, 30}, 2);
        loser.play(DragonSequence::wincing);
        winner.play(DragonSequence::happy);
    };
    winner.run(sequence(delay(chargeStart), call([&winner] { winner.play(DragonSequence::walking); }),
                        moveTo(chargeSeconds, front), call(strike), delay(blowSeconds), call(fall)));
}
