#include "game/minigames/hyper/HyperEvolution.h"

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/core/Random.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/data/DBProductInfo.h"
#include "game/minigames/frame/PlayerSelection.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/MinigameEffects.h"
#include "game/ui/Scenery.h"

namespace {

constexpr StoredNumber storedLevel{"Hyper_Evolution_Level_", 1},
    tutorialComplete{"Hyper_Evolution_Tutorial_Complete_"};
constexpr int levels = 19, firstAdultLevel = 3, firstLegendaryLevel = 10;

// Start positions relative to the middle of the right edge; point-mirrored for the left edge. The first seven
// of a wave can be eaten.
constexpr Vec2 enemySpawnOffsets[] = {{950, 0},   {270, -250}, {600, 100},  {280, -50},  {400, 350},
                                      {1150, 50}, {544, 244},  {950, -300}, {1007, 150}, {100, 10}};
constexpr int edibleInWave = 7;
struct Flight {
    float seconds;  // time to cross two screen widths
    float spread;   // multiplies the start distances
    float rise;     // added to the start heights
};
constexpr Flight edibleFromRight{14, 1, 0}, dangerousFromRight{13, 1, 0}, edibleFromLeft{18, 1.2f, 30},
    dangerousFromLeft{16, 1.1f, -50};
constexpr float waveSeconds = 22.001f, endSeconds = 0.5f;

constexpr float startRise = 40, aboveFinger = 50, contactSize = 40, outOfSight = 120;
constexpr float landSpeed = 100 / 0.7f, cloudSpeed = 50;
constexpr Vec2 cloudPlaces[] = {
    {0.3f, 0.86f}, {0.45f, 0.45f}, {0.95f, 0.6f}, {1.15f, 0.76f}, {-0.1f, 0.53f}};  // shares of the panel
constexpr float growthBarDrop = 18, growthBarScale = 0.58f;
constexpr Vec2 markerTip{0.43f, 0.8f};
constexpr int enemyZ = 2, scratchZ = 6, dragonZ = 5;

int ageAt(int level) {
    return DragonAge::atLevel(level, firstAdultLevel, firstLegendaryLevel);
}

float scaleAt(int level) {
    return scaled(level >= firstLegendaryLevel ? 0.9f : 0.7f);
}

Rect contactBox(const Node& dragon) {
    const float side = contactSize * dragon.scale();
    return {dragon.x() - side / 2, dragon.y() - side / 2, side, side};
}

Sprite* picture(const std::string& name) {
    return Sprite::create(imagesMinigameHyperEvolutionPath + name + ".png");
}

}  // namespace

// --- building ---

bool HyperEvolution::init() {
    if (!initMinigame({.id = MinigameId::hyperEvolution,
                       .name = "HyperEvolution",
                       .event = "brawl",
                       .background = imagesMinigameHyperEvolutionPath + "bg.png",
                       .music = "bg-music-brawl.mp3"}))
        return false;
    targetLevel = storedLevel.row(levels) + 2;
    loadInitialLand();
    loadGoal();
    loadDragon();
    waves = add(Node::create(), {}, enemyZ);
    waves->setName("passing");
    loadEnemy(0);
    if (tutorialComplete.get() == 0) loadTutorial();
    schedule(&HyperEvolution::loadEnemy, waveSeconds);
    schedule(&HyperEvolution::fixedUpdate);
    return true;
}

void HyperEvolution::loadInitialLand() {
    for (const Vec2 share : cloudPlaces) {
        Sprite* cloud = add(picture("cloud" + std::to_string(clouds.size() + 1)),
                            {share.x * panelSize.width, share.y * panelSize.height}, 1);
        cloud->setScale(deviceScale());
        clouds.emplace_back(cloud);
    }
    land = add(Node::create(), -Stage::safeArea().origin(), 1)->add(Node::create(), {});
    for (int i = 0; i < 2; ++i) {
        const Size window = Stage::windowSize();
        Sprite* strip = picture("land");
        fillRoom(*strip, window);
        strip->setAnchor(0, 0.5f);
        landWidth = sizeInParent(*strip).width - 1;
        land->add(strip, {landWidth * static_cast<float>(i), window.height / 2});
    }
}

// Most meals don't raise the level immediately, so a bar shows the progress.
void HyperEvolution::loadGoal() {
    Node& plate = *addGoalText(localized("Reach Level %@", targetLevel))->parent();
    DesignCanvas& below = DesignCanvas::within(plate, {plate.middle().x, -growthBarDrop});
    below.setScale(growthBarScale);
    growthBar = below.bar(imagesMinigameMineSweeperPath + "progressBar.png",
                          imagesMinigameMineSweeperPath + "progressFill.png", {}, 0);
    showGrowth();
}

void HyperEvolution::showGrowth() {
    growthBar->setPercentage(percentageOf(growth.pointsInLevel(), HyperGrowth::pointsPerLevel));
}

void HyperEvolution::loadDragon() {
    dragon = add(RankedDragon::create({.kind = PlayerSelection::getPlayingProductId(),
                                       .age = DragonAge::young,
                                       .level = growth.level,
                                       .isPlayer = true,
                                       .sequence = DragonSequence::standing,
                                       .castsShadow = false}),
                 {panelSize.width / 2, scaled(startRise)}, dragonZ);
    dragon->setScale(scaleAt(growth.level));
    tapMarker = add(picture("tap"), {}, 1);
    tapMarker->setAnchor(markerTip);
    tapMarker->setScale(scaled(0.6f));
    tapMarker->setVisible(false);
}

void HyperEvolution::loadEnemy(float) {
    for (const float direction : {RankedDragon::left, RankedDragon::right})
        for (int number = 0; number < std::ssize(enemySpawnOffsets); ++number) addEnemy(number, direction);
}

void HyperEvolution::addEnemy(int numberInWave, float direction) {
    const auto& catalogue = DBProductInfo::getAllProductInfo();
    if (catalogue.empty()) return;
    const bool isEdible = numberInWave < edibleInWave, fromRight = direction == RankedDragon::left;
    const int level = isEdible ? Random::between(1, growth.level) : growth.level + Random::between(1, 2);
    const int kind = catalogue[Random::between(0, static_cast<int>(catalogue.size()) - 1)].productid;
    const Flight& flight = fromRight ? (isEdible ? edibleFromRight : dangerousFromRight)
                                     : (isEdible ? edibleFromLeft : dangerousFromLeft);
    const Vec2 offset = enemySpawnOffsets[numberInWave] * -direction,
               edge{fromRight ? panelSize.width : 0, panelSize.height / 2};

    auto* enemy = waves->add(RankedDragon::create({.kind = kind,
                                                   .age = ageAt(level),
                                                   .level = level,
                                                   .sequence = DragonSequence::standing,
                                                   .castsShadow = false}),
                             edge + scaled(offset.x * flight.spread, offset.y + flight.rise));
    enemy->setName("enemy");
    enemy->setZ(level);  // stronger ones are drawn in front
    enemy->setScale(scaleAt(level));
    enemy->face(direction);
    enemies.push_back({enemy, direction * 2 * panelSize.width / flight.seconds});
}

void HyperEvolution::loadTutorial() {
    Label* text = createLabel("SWIPE TO MOVE", scaled(38));
    addLabelOutline(text);
    text->shrinkToFit({panelSize.width, 0});
    tutorialLabel = add(text, panelSize.middle(), HintHand::usualZ);
    const Vec2 start = dragon->position() + scaled(0, aboveFinger);
    hintHand = HintHand::addDragging(*this, {start, start + scaled(-120, 160), start + scaled(120, 240)});
}

// --- steering ---

bool HyperEvolution::fingerDown(Vec2 place) {
    if (has(tutorialLabel)) {
        tutorialLabel->removeFromParent();
        tutorialComplete.set(1);
    }
    tapMarker->setPosition(place);
    tapMarker->setVisible(true);
    return true;
}

void HyperEvolution::fingerMoved(Vec2 place) {
    if (hintHand) hintHand->removeFromParent();
    if (place.x != dragon->x())
        dragon->face(place.x > dragon->x() ? RankedDragon::right : RankedDragon::left);
    tapMarker->setPosition(place);
    dragon->setPosition(place + scaled(0, aboveFinger));
}

void HyperEvolution::fingerLost() {
    tapMarker->setVisible(false);
}

// --- every frame ---

void HyperEvolution::fixedUpdate(float seconds) {
    updateInitialLand(seconds);
    moveEnemies(seconds);
    dragonCollision();
}

void HyperEvolution::updateInitialLand(float seconds) {
    land->setX(std::fmod(land->x() - scaled(landSpeed) * seconds, landWidth));
    for (const auto& cloud : clouds) {
        const float width = sizeInParent(*cloud).width, x = cloud->x() - scaled(cloudSpeed) * seconds;
        cloud->setX(x > -width ? x : panelSize.width + width);
    }
}

// Removes enemies that have left the screen, and hides those that haven't reached it yet.
void HyperEvolution::moveEnemies(float seconds) {
    const float middle = panelSize.width / 2, reach = middle + scaled(outOfSight);
    std::erase_if(enemies, [&](const Enemy& enemy) {
        enemy.dragon->setX(enemy.dragon->x() + enemy.speed * seconds);
        const float ahead = (enemy.dragon->x() - middle) * (enemy.speed > 0 ? 1.f : -1.f);
        enemy.dragon->setVisible(ahead > -reach);
        if (ahead > reach) enemy.dragon->removeFromParent();
        return ahead > reach;
    });
}

void HyperEvolution::dragonCollision() {
    const Rect box = contactBox(*dragon);
    for (const Enemy& enemy : enemies) {
        if (isDecided() || !contactBox(*enemy.dragon).intersects(box)) continue;
        if (growth.canEat(enemy.dragon->level())) {
            eat(*enemy.dragon);
        } else {
            showScratchAnimation(enemy.dragon->position());
            dragon->setVisible(false);
            lose(endSeconds);
        }
    }
}

// Moves the eaten dragon far to the left: one that was flying to the right returns later, others are removed.
void HyperEvolution::eat(RankedDragon& enemy) {
    playGameSound("power-up-dragon.mp3");
    showScratchAnimation(dragon->position());
    enemy.setX(-panelSize.width);
    const bool hasGrown = growth.eat(enemy.level());
    showGrowth();
    if (!hasGrown) return;
    dragon->setLevel(growth.level);
    showEvolveAnimation();
    if (growth.level >= targetLevel) win(endSeconds, [] { storedLevel.set(storedLevel.nextOf(levels)); });
}

void HyperEvolution::showScratchAnimation(Vec2 place) {
    Sprite* scratch = add(picture("scratch"), place + scaled(0, 80), scratchZ);
    scratch->setScale(scaled(0.6f));
    scratch->run(sequence(moveBy(0.3f, scaled(20, -60)), fadeOut(0.2f), removeSelf()));
    playHitSound();
}

void HyperEvolution::showEvolveAnimation() {
    dragon->showGrowthLight(0.9f);
    playGameSound("power-up-dragon.mp3");
    after(evolveSeconds, [this] {
        dragon->growTo(ageAt(growth.level));
        dragon->setScale(scaleAt(growth.level));
    });
}
