#include "game/minigames/arena/DragonEvolution.h"

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/minigames/frame/Minigame.h"
#include "game/minigames/frame/PlayerSelection.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/FighterAnimation.h"
#include "game/ui/MinigameEffects.h"

namespace {

using ArenaRules::Fruit;

constexpr const char* fruitNames[] = {"banana", "apple", "burger"};
constexpr int enemyKind = 2801, blastFigure = 8337, clawFigure = 8308;
constexpr int signZ = 10, fruitZ = 100, dragonZ = 105, effectZ = 200;

// In the coordinates of ArenaRules.
constexpr float fieldHeight = 1730;
constexpr Vec2 signPlace{1190, 790};
// Relative to the lower left of the sign's picture.
constexpr TextPlace signText{{148, 178}, 70, {240, 0}};
constexpr float signScale = 0.7f, dragonScale = 0.8f, enemyScale = 0.85f, fruitScale = 0.85f,
                seedScale = 0.15f;
constexpr Vec2 fruitShadow{45, 2}, fruitPoints{45, 112}, changeOffset{95, 0};
constexpr float mouthRise = 55, mouthScalePerStage = 1.25f, fightDistance = 165;
constexpr Color4B pointsInk{255, 246, 190}, gainInk{21, 95, 220}, lossInk{220, 30, 40};
constexpr uint8_t forbiddenOpacity = 185;

constexpr float respawnSeconds = 2.25f, refusalPause = 4.5f, changeSeconds = 0.5f;
constexpr float firstApproachSeconds = 0.5f, approachSeconds = 1.25f, strikeSeconds = 0.5f;

void playArenaSound(const char* file) {
    Sound::playEffect(soundMinigameDragonEvolutionPath + file);
}

Sprite* picture(const std::string& name) {
    return Sprite::create(imagesMinigameDragonEvolutionPath + name + ".png");
}

FighterAnimation* powerFigure(int id, float scale, float timeStretch, float degrees) {
    auto* figure = createPowerFigure(id);
    figure->setScale(scaled(scale));
    figure->timeStretch = timeStretch;
    figure->setRotation(degrees);
    return figure;
}

}  // namespace

// --- building ---

bool DragonEvolution::init(const ArenaRules::Enemies& levels, Decided decided) {
    if (!Node::init()) return false;
    setName("passing");
    whenDecided = std::move(decided);
    Sprite* background = add(picture("bg"), {});
    zoom = Stage::windowSize().height / fieldHeight;
    background->setAnchor(0, 0);
    background->setScale(Stage::windowSize().height / background->size().height);
    setSize(sizeInParent(*background));
    Sprite* sign = add(picture("fight"), onField(signPlace), signZ);
    sign->setScale(signScale * zoom);
    DesignCanvas::within(*sign, {}).text("Fight", signText);

    loadDragon();
    loadEnemyDragons(levels);
    const auto garden = ArenaRules::randomGarden();
    for (int slot = 0; slot < ArenaRules::fruitCount; ++slot) loadFruit(slot, garden[slot]);
    dimForbiddenFruits();
    run(follow(dragon.get(), Rect::of(size())));
    return true;
}

void DragonEvolution::loadDragon() {
    dragon = add(RankedDragon::create({.kind = PlayerSelection::getPlayingProductId(),
                                       .age = DragonAge::young,
                                       .level = 1,
                                       .isPlayer = true}),
                 onField(place), dragonZ);
    dragon->setName("player");
    dragon->setScale(scaled(dragonScale));
    changeLabel = dragon->plate()->add(PanelTexts::createLabel("", 52), changeOffset);
    changeLabel->setOutline(white, 3);
    eatBox = add(picture("foods-yellow"), {});
    eatBox->setVisible(false);
    eatBox->setScale(scaled(mouthScalePerStage));
}

void DragonEvolution::loadEnemyDragons(const ArenaRules::Enemies& levels) {
    for (int i = 0; i < ArenaRules::enemyCount; ++i) {
        auto* enemy =
            add(RankedDragon::create({.kind = enemyKind, .age = DragonAge::adult, .level = levels[i]}),
                onField(ArenaRules::placeOfEnemy(i)), fruitZ);
        enemy->setScale(scaled(enemyScale));
        enemies.emplace_back(enemy);
    }
}

Sprite* DragonEvolution::loadFruit(int slot, Fruit kind) {
    const char* name = fruitNames[static_cast<int>(kind)];
    Sprite* fruit = add(picture(name), onField(ArenaRules::placeOfFruit(slot)), fruitZ);
    fruit->setName(name);
    fruit->setScale(scaled(fruitScale));
    fruit->setTintsChildren(true);
    fruit->add(picture("shadow"), fruitShadow, -1);
    Label* points = fruit->add(PanelTexts::createLabel("+" + std::to_string(ArenaRules::pointsOf(kind)), 48),
                               fruitPoints);
    points->setTextColor(pointsInk);
    points->setOutline(black, 5);
    slots[slot] = {kind, fruit};
    return fruit;
}

void DragonEvolution::dimForbiddenFruits() {
    for (const Slot& slot : slots)
        if (slot.fruit)
            slot.fruit->setOpacity(ArenaRules::canEat(dragon->age(), slot.kind) ? 255 : forbiddenOpacity);
}

// --- in the garden ---

void DragonEvolution::steer(Vec2 step) {
    if (combatStarted) return;
    const bool moves = step != Vec2{};
    dragon->play(moves ? DragonSequence::walking : DragonSequence::resting);
    if (moves) dragon->face(step.x > 0 ? RankedDragon::right : RankedDragon::left);
    place = ArenaRules::walk(place, step * (deviceScale() / zoom));
    dragon->setPosition(onField(place));
    fruitCheck();
    if (place.x <= ArenaRules::fightLine) return;
    combatStarted = true;
    dragonCombat(0, firstApproachSeconds);
}

void DragonEvolution::fruitCheck() {
    eatBox->setPosition(dragon->position() + scaled(0, mouthRise));
    const Rect mouth = eatBox->boundingBox();
    for (int slot = 0; slot < ArenaRules::fruitCount; ++slot) {
        if (!slots[slot].fruit || !slots[slot].fruit->boundingBox().intersects(mouth)) continue;
        if (ArenaRules::canEat(dragon->age(), slots[slot].kind))
            eat(slot);
        else
            refuse();
    }
}

void DragonEvolution::eat(int slot) {
    constexpr float beat = 0.12f, swollen = 1.4f;
    const Fruit kind = slots[slot].kind;
    slots[slot].fruit->setName("");
    slots[slot].fruit->run(
        sequence(scaleTo(beat, scaled(swollen)), delay(beat), scaleTo(beat, 0), removeSelf()));
    slots[slot].fruit = nullptr;
    respawnQueue.push_back(slot);
    schedule(&DragonEvolution::fruitRespawn, respawnSeconds);

    playArenaSound("eat-food.mp3");
    changeLevel(ArenaRules::pointsOf(kind));
    if (const int age = ArenaRules::ageAfter(dragon->age(), kind); age != dragon->age()) dragonEvolve(age);
}

// Shows the refusal at most twice per match.
void DragonEvolution::refuse() {
    if (!cannotEatShown) {
        cannotEatShown = true;
        playArenaSound("cant-eat.mp3");
        dragon->shake();
    } else if (!cannotEatTimerSet) {
        cannotEatTimerSet = true;
        scheduleOnce("errorTriggerChange", [this](float) { cannotEatShown = false; }, refusalPause);
    }
}

void DragonEvolution::fruitRespawn(float) {
    if (respawnQueue.empty()) return;
    Sprite* fruit = loadFruit(respawnQueue.front(), ArenaRules::randomFruit());
    respawnQueue.pop_front();
    fruit->setScale(scaled(seedScale));
    fruit->run(scaleTo(0.25f, scaled(fruitScale)));
    dimForbiddenFruits();
}

void DragonEvolution::dragonEvolve(int age) {
    dragon->growTo(age);
    eatBox->setScale(eatBox->scale() + scaled(mouthScalePerStage));
    dimForbiddenFruits();
    dragon->showGrowthLight(1.3f);
    playArenaSound("eat-food.mp3");
}

void DragonEvolution::changeLevel(int change) {
    dragon->setLevel(dragon->level() + change);
    changeLabel->setText((change > 0 ? "+" : "") + std::to_string(change));
    changeLabel->setTextColor(change > 0 ? gainInk : lossInk);
    changeLabel->stopAllActions();
    changeLabel->run(sequence(show(), delay(changeSeconds), hide()));
}

// --- behind the gate ---

void DragonEvolution::dragonCombat(size_t enemy, float seconds) {
    dragon->face(RankedDragon::right);
    dragon->play(DragonSequence::walking);
    const bool playerWins = dragon->level() >= enemies[enemy]->level();
    dragon->run(sequence(moveTo(seconds, enemies[enemy]->position() - scaled(fightDistance, 0)),
                         call([this, enemy, playerWins] {
                             dragon->play(playerWins ? DragonSequence::striking : DragonSequence::wincing);
                             enemies[enemy]->play(playerWins ? DragonSequence::wincing
                                                             : DragonSequence::striking);
                         }),
                         delay(strikeSeconds), call([this, enemy] { fight(enemy); })));
}

void DragonEvolution::fight(size_t enemy) {
    RankedDragon& foe = *enemies[enemy];
    if (dragon->level() < foe.level()) {
        enemyDragonAttackAnimation(dragon->position() + scaled(20, 20));
        explosionAnimation(dragon->position());
        dragon->setVisible(false);
        foe.play(DragonSequence::happy);
        return whenDecided(false);
    }
    explosionAnimation(foe.position());
    changeLevel(-foe.level());
    playHitSound();
    foe.removeFromParent();
    if (enemy + 1 < enemies.size()) return dragonCombat(enemy + 1, approachSeconds);
    dragon->play(DragonSequence::happy);
    whenDecided(true);
}

void DragonEvolution::explosionAnimation(Vec2 foot) {
    addEffect(*this, powerFigure(blastFigure, 1.05f, 0.85f, 12), foot - scaled(20, 60), effectZ);
    playHitSound();
}

void DragonEvolution::enemyDragonAttackAnimation(Vec2 foot) {
    addEffect(*this, powerFigure(clawFigure, 0.5f, 0.35f, 7), foot, effectZ);
}
