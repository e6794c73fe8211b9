#include "game/minigames/duel/DuelGame.h"

#include <algorithm>
#include <utility>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/core/Random.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/minigames/frame/PlayerSelection.h"
#include "game/ui/FighterAnimation.h"
#include "game/ui/MinigameEffects.h"

namespace {

constexpr int noEnemy = -1, fireFigure = 8045;
constexpr Vec2 heldAt{0, 50};    // where the finger holds the dragon, relative to its feet
constexpr Vec2 mouth{30, 0.6f};  // x in points in front of the feet, y as share of the body's height
constexpr float fireLength = 200, puffScale = 0.8f, rubbleScale = 0.45f;
constexpr float sizeUpSeconds = 0.5f, chargeSeconds = 0.3f, winceSeconds = 0.2f, returnSeconds = 0.2f,
                absorbSeconds = 0.3f, nextEnemySeconds = 0.3f, burnSeconds = 0.5f, biteSeconds = 0.3f,
                victorySeconds = 0.8f, settleSeconds = 0.1f, firstLookSeconds = 0.8f;

void fightSound() {
    Minigame::playGameSound("fight-" + std::to_string(Random::between(1, 3)) + ".mp3");
}

}  // namespace

// --- building ---

bool DuelGame::initDuel(const Setup& setup, const Style& newStyle, DuelMatch newMatch) {
    if (!initMinigame(setup)) return false;
    style = newStyle;
    match = std::move(newMatch);
    scheduleUpdate();
    after(firstLookSeconds, [this] { isBoardSeen = true; });
    return true;
}

void DuelGame::loadBoard(Size design, float slack) {
    board = addBoard(design, slack);
    tutorial = board->add(DuelTutorial::create(), {}, tutorialZ);
}

Node* DuelGame::addGround(Vec2 place, int z) {
    return board->add(Node::create(), place, z);
}

DuelGame::Stand& DuelGame::addStand(Node& ground, Rect target, Vec2 enemySpot, Vec2 playerSpot) {
    const DuelMatch::Enemy& enemy = match.enemies[stands.size()];
    Node* area = ground.add(Node::create(), target.origin());
    area->setSize(target.size());
    area->setName("enemy-" + std::to_string(stands.size()));
    DuelDragon* dragon =
        ground.add(DuelDragon::create(DuelDragon::Side::enemy, enemy.kind, enemy.level), enemySpot, 2);
    return stands.emplace_back(Stand{.ground = &ground,
                                     .target = target,
                                     .playerSpot = playerSpot,
                                     .winnerSpot = playerSpot,
                                     .enemy = dragon});
}

void DuelGame::loadPlayer(Node& ground, Vec2 spot) {
    carrier = board->add(Node::create(), {}, playerZ);
    player = carrier->add(DuelDragon::create(DuelDragon::Side::player, PlayerSelection::getPlayingProductId(),
                                             match.playerLevel),
                          {});
    standOn(ground, spot);
    home = ground.position() + spot;
    highestPlayerCell = ground.position();
}

void DuelGame::showTutorialHand() {
    hintHand =
        tutorial->showHand(onBoard(*player) + heldAt, onBoard(*stands[match.weakestEnemy()].enemy) + heldAt);
}

// For players who tap an enemy in games where only dragging works. The tapped enemy may be too strong.
void DuelGame::showDragging() {
    if (tutorial) tutorial->removeFromParent();
    tutorial = board->add(DuelTutorial::create(), {}, tutorialZ);
    showTutorialHand();
}

// --- moving the dragon ---

void DuelGame::update(float) {
    if (isOnGround && playerGround) carrier->setPosition(playerGround->position());
}

void DuelGame::standOn(Node& ground, Vec2 spot) {
    playerGround = &ground;
    restingPoint = spot;
    isOnGround = true;
    player->setAirborne(false);
    carrier->setPosition(ground.position());
    player->setPosition(spot);
}

void DuelGame::leaveGround() {
    isOnGround = false;
    player->setPosition(carrier->position() + player->position());
    carrier->setPosition({});
}

// Where targets overlap, the nearer one is used. Enemies outside the view can't be attacked.
int DuelGame::enemyAt(Vec2 place) const {
    const Rect window = Rect::of(Stage::windowSize());
    int nearest = noEnemy;
    float shortest = 0;
    for (int i = 0; i < std::ssize(stands); ++i) {
        if (match.enemies[i].beaten) continue;
        const Vec2 point = stands[i].ground->toNode(toWorld(place)), middle = stands[i].target.middle();
        if (!window.contains(stands[i].ground->toWorld(middle))) continue;
        const float distance = point.distance(middle);
        if (!stands[i].target.contains(point) || (nearest != noEnemy && distance >= shortest)) continue;
        nearest = i;
        shortest = distance;
    }
    return nearest;
}

void DuelGame::highlight(int index) {
    for (int i = 0; i < std::ssize(stands); ++i) {
        if (match.enemies[i].beaten) continue;
        if (stands[i].highlight) stands[i].highlight->setVisible(i == index);
        for (const auto& dragon : {stands[i].enemy, stands[i].guard})
            if (dragon) dragon->liftLevel(i == index, style.levelAside);
    }
}

// The dragon's touch area is larger than its body. Outside the body, enemies have priority.
bool DuelGame::fingerDown(Vec2 place) {
    const int index = enemyAt(place);
    const bool isOnBody = player->toNode(toWorld(place)).distance(heldAt) < heldAt.y;
    if (style.tapAttacks && index != noEnemy && !isOnBody) {
        if (isBoardSeen) placePlayer(index);
        return false;
    }
    if (!player->isAt(toWorld(place))) {
        if (index != noEnemy) showDragging();
        return false;
    }
    leaveGround();
    player->setAirborne(true);
    fingerMoved(place);
    return true;
}

void DuelGame::fingerMoved(Vec2 place) {
    player->setPosition(board->toNode(toWorld(place)) - heldAt);
    highlight(enemyAt(place));
}

void DuelGame::fingerUp(Vec2 place) {
    const int index = enemyAt(place);
    index == noEnemy ? fingerLost() : placePlayer(index);
}

void DuelGame::fingerLost() {
    highlight(noEnemy);
    standOn(*playerGround, restingPoint);
}

// --- the fight ---

void DuelGame::placePlayer(int index) {
    setTouchAllowed(false);
    highlight(noEnemy);
    if (tutorial) tutorial->removeFromParent();
    const Stand& stand = stands[index];
    standOn(*stand.ground, stand.playerSpot);
    stand.enemy->setX(stand.enemy->x() + stand.stepAside);
    player->face(-stand.enemy->facing());
    startBattle(index, prepareFight(index) + sizeUpSeconds);
}

void DuelGame::startBattle(int index, float wait) {
    const DuelMatch::Result result = match.fight(index);
    if (result == DuelMatch::Result::beaten && !match.isWon()) showRemainingEnemies();
    if (result == DuelMatch::Result::lost)
        after(std::max(wait, sizeUpSeconds), [this, index] { loadEnemyAttackAnimation(index); });
    else
        loadPlayerAttackAnimation(index, result == DuelMatch::Result::guardBeaten, wait);
}

void DuelGame::loadPlayerAttackAnimation(int index, bool againstGuard, float wait) {
    const auto play = [this](int sequence) { return call([this, sequence] { player->play(sequence); }); };
    const auto walkTo = [&](float seconds, Vec2 spot) {
        return sequence(play(DragonSequence::walking), moveTo(seconds, spot));
    };
    const WeakPtr<DuelDragon> opponent = againstGuard ? stands[index].guard : stands[index].enemy;
    const auto hit = [opponent] {
        opponent->play(DragonSequence::wincing);
        fightSound();
    };
    const auto beat = [this, index, againstGuard, opponent] {
        DuelDragon& enemy = *opponent;
        if (!againstGuard) {
            restingPoint = stands[index].winnerSpot;
            clearedStand = index;
        }
        showPuff(onBoard(enemy), playerZ - 1);  // hides the enemy, and the winner steps out of it
        absorb(enemy);
        againstGuard ? enemy.vanish() : removeEnemy(index);
    };

    const float reach = againstGuard ? style.charge / 4 : style.charge;

    std::vector<ActionPtr> steps{delay(wait)};
    if (reach > 0) steps.push_back(walkTo(chargeSeconds, restingPoint + Vec2{reach * player->facing(), 0}));
    steps.insert(steps.end(), {call([this] { player->strike(); }), delay(DuelDragon::strikeSeconds),
                               call(hit), delay(winceSeconds), call(beat)});
    if (!againstGuard) steps.push_back(walkTo(returnSeconds, stands[index].winnerSpot));
    steps.insert(steps.end(), {play(DragonSequence::resting), delay(absorbSeconds),
                               call([this] { player->setLevel(match.playerLevel); })});
    if (againstGuard)
        steps.insert(steps.end(), {delay(nextEnemySeconds), call([this, index] { startBattle(index, 0); })});
    else
        steps.push_back(call([this] { updatePlayerNode(); }));
    player->run(sequence(std::move(steps)));
}

// The enemy's number flies to the dragon's, which then shows the sum.
void DuelGame::absorb(DuelDragon& enemy) {
    enemy.showLevelOver(*board, effectZ + 1);
    Label& number = *enemy.levelLabel();
    number.setText("+" + number.text());

    const Vec2 to = carrier->position() + restingPoint + player->levelLabel()->position() * player->scale();
    number.run(sequence(scaleTo(absorbSeconds / 2, 1.75f),
                        together(moveTo(absorbSeconds / 2, to), scaleTo(absorbSeconds / 2, 1)),
                        removeSelf()));
}

void DuelGame::removeEnemy(int index) {
    stands[index].enemy->vanish();
}

void DuelGame::updatePlayerNode() {
    player->showEvolveAnimation();
    if (match.isWon()) {
        player->play(DragonSequence::happy);
        reportEnd();
        return win(victorySeconds, [this] { storeWin(); });
    }
    after(style.pauseAfterWin, [this] { setTouchAllowed(true); });
}

void DuelGame::loadEnemyAttackAnimation(int index) {
    DuelDragon& enemy = *(match.enemies[index].guardLevel != 0 ? stands[index].guard : stands[index].enemy);
    const bool breathesFire = style.allBreatheFire || index == std::ssize(stands) - 1;
    const auto hit = [this, breathesFire, winner = WeakPtr<DuelDragon>(&enemy)] {
        fightSound();
        player->play(DragonSequence::wincing);
        if (breathesFire) showFireBreath(*winner);
    };
    const auto fall = [this, winner = WeakPtr<DuelDragon>(&enemy)] {
        winner->play(DragonSequence::happy);
        leaveGround();
        reportEnd();
        lose(showPlayerDeathAnimation());
    };
    enemy.strike();
    run(sequence(delay(DuelDragon::strikeSeconds), call(hit), delay(breathesFire ? burnSeconds : biteSeconds),
                 call(fall)));
}

// The flames are drawn pointing left.
void DuelGame::showFireBreath(const DuelDragon& enemy) {
    const Vec2 from = board->toNode(enemy.toWorld({mouth.x * enemy.facing(), mouth.y * enemy.height()}));
    const float size = std::max(from.distance(onBoard(*player) + heldAt), fireLength / 2) / fireLength;
    addEffect(*board, createPowerFigure(fireFigure), from, effectZ)->setScale(-enemy.facing() * size, size);
}

void DuelGame::showPuff(Vec2 feet, int z) {
    addEffect(*board, createPuff(), feet - Vec2{0, 30}, z)->setScale(puffScale);
    Sound::playEffect(soundFightPath + "troop-eleminaion.mp3");
}

void DuelGame::showRubble(Vec2 place, int z) {
    Skeleton* rubble =
        board->add(Skeleton::create(skeletalAnimationRigOtherPath + "7753/7753a.json"), place, z);
    rubble->setScale(rubbleScale);
    rubble->setSpeed(1.25f);
    rubble->play("1", false);
    rubble->run(sequence(delay(2), fadeOut(0.3f), removeSelf()));
}

// --- towers ---

float DuelGame::collapse(float floorHeight) {
    if (!clearedStand) return 0;
    removeEnemyCell(*std::exchange(clearedStand, {}), floorHeight);
    addPlayerCell();
    return slideSeconds + settleSeconds;
}

void DuelGame::removeEnemyCell(int index, float floorHeight) {
    Node& floor = *stands[index].ground;
    showRubble(floor.position(), rubbleZ);
    floor.setTintsChildren(true);
    floor.childByName("imgCell")->run(scaleTo(slideSeconds, 0));
    floor.run(sequence(delay(slideSeconds - settleSeconds), fadeOut(settleSeconds), removeSelf()));
    for (int above = index + 1; above < std::ssize(stands); ++above)
        if (stands[above].ground) stands[above].ground->run(moveBy(slideSeconds, {0, -floorHeight}));
}

void DuelGame::addPlayerCell() {
    const auto piece = [](const char* file) {
        return Sprite::create(imagesMinigameTowerMinigamePath + file);
    };
    Node* floor = board->add(piece("player-tower-cell-back.png"), highestPlayerCell);
    highestPlayerCell.y += towerCell.height;
    floor->run(moveTo(slideSeconds, highestPlayerCell));
    Node* front = floor->add(piece("player-tower-cell.png"), floor->middle());
    front->setScale(0);
    front->run(sequence(delay(slideSeconds), scaleTo(slideSeconds / 2, 1)));
    playGameSound("floor-raised.mp3");
}

// --- falls ---

void DuelGame::dropInFrom(int index) {
    constexpr float fallSeconds = 2;
    setTouchAllowed(false);
    leaveGround();
    player->setPosition(stands[index].ground->position() + stands[index].playerSpot);
    player->setAirborne(true);
    player->levelLabel()->setVisible(false);
    showFireBreath(*stands[index].enemy);
    player->run(sequence(delay(burnSeconds),
                         together(rotateBy(fallSeconds, -360), easeIn(moveTo(fallSeconds, home), 2)),
                         call([this] {
                             showRubble(home, playerZ - 1);
                             player->setRotation(0);
                             player->levelLabel()->setVisible(true);
                             standOn(*playerGround, restingPoint);
                             setTouchAllowed(true);
                         })));
}

float DuelGame::tumbleHome(bool countsDown) {
    constexpr float throwSeconds = 0.5f, fallSeconds = 0.75f, landSeconds = 0.1f, mournSeconds = 1;
    player->setAirborne(true);
    player->run(sequence(
        together(rotateBy(0.1f, -30), curveBy(throwSeconds, {-50, 0}, {-100, 20}, {-150, -50})),
        call([this, countsDown] {
            if (countsDown) player->countLevelDown();
        }),
        moveTo(fallSeconds, home + Vec2{0, 15}),
        together(rotateTo(landSeconds, 0), moveTo(landSeconds / 2, home)), call([this] { vanish(); })));
    return throwSeconds + fallSeconds + landSeconds + mournSeconds;
}

void DuelGame::vanish() {
    showPuff(onBoard(*player), effectZ);
    player->run(scaleTo(0.1f, 0));
}
