#include "game/minigames/pins/PullThePinLevels.h"

#include <bit>

#include "engine/action/Action.h"
#include "engine/physics/PhysicsBody.h"
#include "game/app/Constants.h"
#include "game/park/Objects.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/ProductBody.h"

namespace {

constexpr StoredNumber tutorialCount{"Pull_The_Pin_Levels_Tutorial", 1};
constexpr int lastTutorial = 5, levelWrap = 10000;

constexpr float towerFoot = 132;  // in pixels of the background
constexpr float towerSquash = 0.98f, towerHeight = 900 * towerSquash, skyAbove = 10;
constexpr float floorTop = -380, wallMiddle = 230, wallWidth = 45, shaftWidth = 24;
constexpr float dragonScale = 0.9f, dragonMass = 2000;
constexpr Size dragonBox{120, 140};
constexpr Vec2 rocksPlace{0, -30}, firePlace{-107, -322}, stonePlace{130, 110};
constexpr int coinCount = 12, rockCount = 7;
constexpr int rockZ = 3, pinZ = 20, dragonZ = 25, hazardZ = 55, hintZ = 60;
constexpr float hintSize = 28, hintWidth = 400;

constexpr float pullSeconds = 0.4f, landingSeconds = 0.6f, endSeconds = 1.25f, jerkDepth = 50;
// Pins are thinner than a finger: if the touched point misses, these points around it are tried.
constexpr Vec2 touchOffsets[] = {{0, 0},  {0, 12},  {0, -12}, {12, 0}, {-12, 0},
                                 {0, 24}, {0, -24}, {24, 0},  {-24, 0}};

std::string fileOf(std::string_view file) {
    return imagesMinigamePullThePinLevelsPath + file;
}

std::string fileOf(const PinLevel::Pin& pin) {
    return fileOf(pin.picture) + ".png";
}

}  // namespace

bool PullThePinLevels::init() {
    if (!initPinGame("PullThePinLevels", fileOf("pull-pin-bg-night.png"))) return false;
    level = &PinLevel::numbered(gameNumber.get() % gamesInRound);
    loadTowerByLevel();
    loadKeys();
    loadDragon();
    loadGold(coinCount, level->gold);
    loadTutorial();
    loadHazard();
    loadPhysicsBodiesByLevel();
    return true;
}

void PullThePinLevels::loadTowerByLevel() {
    const float foot = background ? background->boundingBox().y + towerFoot * background->scaleY() : 0;
    const float stageScale = std::min(deviceScale(), (panelSize.height - foot) / (towerHeight + skyAbove));
    loadStage({panelSize.width / 2, foot + towerHeight / 2 * stageScale}, stageScale);
    addPicture(fileOf(level->tower), {}, 1, 0)->setScale(1, towerSquash);
}

void PullThePinLevels::loadKeys() {
    for (const PinLevel::Pin& pin : level->pins) {
        Sprite* picture = addPicture(fileOf(pin), pin.place, 1, pinZ);
        picture->setScale(pin.scale.x, pin.scale.y);
        picture->setRotation(pin.rotation);
        picture->setName("pin-" + std::to_string(pins.size()));
        if (pin.wedge.empty()) makeSolid(*picture, PhysicsShape::box({shaftWidth, picture->size().height}));
        pins.push_back({picture, pin.wedge.empty() ? picture : addSolid(PhysicsShape::polygon(pin.wedge))});
    }
}

void PullThePinLevels::loadDragon() {
    Node* dragonNode = stage->add(Node::create(), level->dragon, dragonZ);
    dragonNode->setScale(dragonScale);
    dragon = dragonNode->add(createChosenDragon(DragonAge::adult), {});
    dragon->setScale(level->dragonFacesLeft ? 1 : -1, 1);
    dragon->startNewAnimation(DragonSequence::happy);
    if (!level->dragonFalls) return dragon->addShadow();
    PhysicsBody::attach(*dragonNode, {PhysicsShape::box(dragonBox, {0, dragonBox.height / 2})},
                        {.material = {.restitution = 0}, .rotates = false, .mass = dragonMass});
}

void PullThePinLevels::loadTutorial() {
    if (tutorialCount.get() > lastTutorial) return;
    tutorialLabel = stage->add(createLabel(level->hint, hintSize), {0, level->hintRise}, hintZ);
    addLabelOutline(tutorialLabel.get());
    tutorialLabel->shrinkToFit({hintWidth, 0});
}

void PullThePinLevels::loadHazard() {
    switch (level->hazard) {
        case PinLevel::Hazard::none:
            break;
        case PinLevel::Hazard::rocks:
            for (int rock = 0; rock < rockCount; ++rock)
                makeRoll(*addPicture(fileOf("stone2.png"), rocksPlace, 0.85f, rockZ), 3, 0.03f);
            break;
        case PinLevel::Hazard::fire:
            addPicture(fileOf("fire.png"), firePlace, 0.9f, hazardZ);
            break;
        case PinLevel::Hazard::stone:
            Sprite* stone = addPicture(fileOf("stone.png"), stonePlace, 0.95f, hazardZ);
            PhysicsBody::attach(*stone, {PhysicsShape::box(stone->size())},
                                {.material = {0.5f, 0, 0.5f}, .rotates = false});
    }
}

void PullThePinLevels::loadPhysicsBodiesByLevel() {
    constexpr Size floor{4 * wallMiddle, 200};
    addSolid(PhysicsShape::box(floor), {0, floorTop - floor.height / 2});
    for (float x : {-wallMiddle, wallMiddle})
        addSolid(PhysicsShape::box({wallWidth, 2 * towerHeight}), {x, 0});
    for (const PhysicsShape& solid : level->solids) addSolid(solid);
}

bool PullThePinLevels::fingerDown(Vec2 place) {
    for (Vec2 offset : touchOffsets) {
        const auto index = pinAt(toWorld(place + offset * deviceScale()));
        if (!index) continue;
        const auto blocker = level->pins[*index].blockedBy;
        blocker && (pulled >> *blocker & 1) == 0 ? jerk(*index) : pull(*index);
        break;
    }
    return false;
}

std::optional<size_t> PullThePinLevels::pinAt(Vec2 world) const {
    for (size_t index = 0; index < pins.size(); ++index)
        if (Objects::detect_alpha(*pins[index].picture, world, fileOf(level->pins[index]))) return index;
    return {};
}

void PullThePinLevels::pull(size_t index) {
    const PinLevel::Pin& pin = level->pins[index];
    pulled |= 1u << index;
    if (tutorialLabel) tutorialLabel->removeFromParent();
    if (pin.blockedBy) pins[index].picture->stopAllActions();
    slideOut(*pins[index].picture, *pins[index].collider, pin.way, pullSeconds);
    if (!pin.sound.empty()) playGameSound(pin.sound);
    playGameSound("pin-pull.mp3");
    winLossCheck();
}

void PullThePinLevels::jerk(size_t index) {
    const Vec2 home = level->pins[index].place;
    Sprite& pin = *pins[index].picture;
    pin.stopAllActions();
    pin.run(repeat(sequence(moveTo(0.15f, home - Vec2{0, jerkDepth}), moveTo(0.1f, home)), 2));
    playGameSound("pull-block.mp3");
}

void PullThePinLevels::winLossCheck() {
    const PinLevel::Outcome outcome = level->outcomeOf(pulled);
    if (outcome == PinLevel::Outcome::loss) {
        const bool rocksFallFirst = level->hazard == PinLevel::Hazard::rocks && std::has_single_bit(pulled);
        if (rocksFallFirst) playGameSound("stone-fall.mp3");
        after(landingSeconds, [this] { dragon->startNewAnimation(DragonSequence::wincing); });
        lose(endSeconds);
    } else if (outcome == PinLevel::Outcome::win) {
        win(endSeconds, [] {
            if (tutorialCount.get() <= lastTutorial) tutorialCount.set(tutorialCount.next());
            gameNumber.set(gameNumber.next() % levelWrap);
        });
    }
}
