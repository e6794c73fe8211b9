#include "game/minigames/catcher/WantedDragon.h"

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/core/Random.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/minigames/frame/UnhatchedKinds.h"
#include "game/ui/MinigameEffects.h"
#include "game/ui/ProductBody.h"
#include "game/ui/Pulse.h"
#include "game/ui/Scenery.h"

namespace {

constexpr StoredNumber storedLevel{"WantedDragon_Minigame_Level_", 1},
    tutorialComplete{"WantedDragon_Tutorial_Complete"};
constexpr int levels = 25, firstAdultLevel = 6, firstLegendaryLevel = 16;
constexpr int explainedRounds = 2;  // the first rounds name the level that can be caught

constexpr float pieceScale = 0.7f, cloudX = 150, cloudDepth = 385, buttonDrop = 250;
// `wizardSeat` is relative to the lower left of the cloud's picture, the others to that of the wizard's
// picture.
constexpr Vec2 wizardSeat{250, 130}, hand{200, 244}, wizardPlate{120, 410};
constexpr Vec2 restingNet{200, -50};  // relative to the cloud
constexpr float netRadius = 62, ropeWidth = 14;

constexpr float dragonScale = 0.7f, caughtScale = 0.75f, flightReach = 1200, markerScale = 0.6f,
                markerRadius = 40;
constexpr Color3B dangerColor{255, 60, 50};
constexpr Vec2 markerPlace{0, 62};                           // relative to a dragon's feet
constexpr float lowestFlight = 0.13f, highestFlight = 0.3f;  // shares of the panel's height
constexpr int dragonZ = 2, ropeZ = 101, netZ = 102;

constexpr float slideSeconds = 1, netReadySeconds = 2, spawnSeconds = 1.5f, flightSeconds = 8;
constexpr float inNetSeconds = 0.5f, restSeconds = 1, endSeconds = 0.7f, lossSeconds = 1.5f;

Sprite* picture(const std::string& name) {
    return Sprite::create(imagesMinigameWantedDragonPath + name + ".png");
}

int ageAt(int level) {
    return DragonAge::atLevel(level, firstAdultLevel, firstLegendaryLevel);
}

}  // namespace

// --- building ---

bool WantedDragon::init() {
    if (!initMinigame({.id = MinigameId::wantedDragon,
                       .name = "WantedDragon",
                       .event = "dragon_catcher",
                       .music = "bg-music-dragon-catcher.mp3"}))
        return false;
    target = storedLevel.row(levels) + 1;
    loadCandidates();
    loadValley();
    loadWizard();
    loadNet();
    loadButton();
    targetLabel = addGoalText(localized("Caught: %@/%@", caughtCount, target));
    schedule(&WantedDragon::fixedUpdate);
    return true;
}

void WantedDragon::loadCandidates() {
    auto kinds = unhatchedKinds();
    if (kinds.size() < 2) kinds = DBProductInfo::getAllProductInfo();
    for (const DBProductInfo& kind : kinds) candidates.push_back(kind.productid);
    if (candidates.empty()) candidates.push_back(PlayerSelection::defaultDragon);
}

// The valley is two windows high; its sky is shown first.
void WantedDragon::loadValley() {
    const Size window = Stage::windowSize();
    valley = add(picture("bg"), Vec2{window.width / 2, 0} - Stage::safeArea().origin());
    fillRoom(*valley, {window.width, 2 * window.height});
}

void WantedDragon::loadWizard() {
    cloud = add(picture("cloud-big"), {scaled(cloudX), panelSize.height / 2}, 1);
    cloud->setScale(scaled(pieceScale));
    wizard = cloud->add(picture("wizard"), wizardSeat, -1);
    wizard->setAnchor(0.5f, 0);
    wizard->add(picture("bar-blue"), wizardPlate)->setScale(0.2f, 0.36f);
    wizardLevelLabel = wizard->add(createLabel("1", 50), wizardPlate);
    wizardLevelLabel->setName("playerLevel");
    wizardLevelLabel->setOutline(black, 3);
}

void WantedDragon::loadNet() {
    net = add(picture("net2"), cloud->position() + restingNet * deviceScale(), netZ);
    net->setName("net");
    net->setScale(scaled(pieceScale));
    rope = add(picture("line"), {}, ropeZ);
    rope->setAnchor(0.5f, 0);
    stretchRope();
}

void WantedDragon::loadButton() {
    const Vec2 place = panelSize.middle() - scaled(0, buttonDrop);
    startButton = addButton(*this,
                            {.name = "start",
                             .picture = imagesMinigameWantedDragonPath + "btn.png",
                             .title = "Start",
                             .titleSize = 48,
                             .at = place},
                            [this] { scrollLevel(); });
    if (tutorialComplete.get() == 0) tutorial = HintHand::addTapping(*this, place + scaled(90, -15));
}

void WantedDragon::scrollLevel() {
    startButton->setVisible(false);
    const Vec2 rise{0, panelSize.height - scaled(cloudDepth) - cloud->y()};
    valley->run(moveBy(slideSeconds, {0, Stage::windowSize().height}));
    cloud->run(moveBy(slideSeconds, rise));
    net->run(moveBy(slideSeconds, rise));
    after(netReadySeconds, [this] {
        netActive = true;
        const Vec2 flight{panelSize.width / 2, panelSize.height * (lowestFlight + highestFlight) / 2};
        if (tutorial) hintHand = HintHand::addDragging(*this, {net->position(), flight});
    });
    schedule(&WantedDragon::loadDragon, spawnSeconds);
    if (tutorial) {
        tutorial->removeFromParent();
        tutorial = addHintText("Catch a Dragon", 36);
    } else if (target <= explainedRounds) {
        limitLabel = addHintText("", 36);
        warnOfStronger();
    }
}

void WantedDragon::loadDragon(float) {
    if (catching || isDecided()) return;
    const int kind = candidates[Random::between(0, static_cast<int>(candidates.size()) - 1)];
    const float y = panelSize.height * Random::real(lowestFlight, highestFlight);
    const float direction = Random::between(0, 1) == 1 ? RankedDragon::right : RankedDragon::left;
    // A new player's first catch always succeeds.
    const int level =
        has(tutorial) ? wizardLevel() : Random::between(std::max(wizardLevel() - 1, 1), wizardLevel() + 2);

    const Vec2 halfWay = scaled(direction * flightReach, 0);
    auto* dragon = add(RankedDragon::create({.kind = kind,
                                             .age = ageAt(level),
                                             .level = level,
                                             .sequence = DragonSequence::walking,
                                             .castsShadow = false}),
                       Vec2{panelSize.width / 2, y} - halfWay, dragonZ);
    dragon->setName("enemy");
    dragon->setScale(scaled(dragonScale));
    dragon->face(direction);
    Sprite* ring = dragon->add(picture("circle"), markerPlace);
    ring->setName("ring");
    ring->setScale(markerScale);
    dragon->run(sequence(moveBy(flightSeconds, halfWay * 2), removeSelf()));
    dragons.emplace_back(dragon);
    warnOfStronger();
}

void WantedDragon::warnOfStronger() {
    if (limitLabel) limitLabel->setText(localized("Only catch Dragons up to level %@", wizardLevel()));
    for (const auto& dragon : dragons)
        if (dragon)
            dragon->childByName("ring")->setColor(dragon->level() > wizardLevel() ? dangerColor : white);
}

// --- catching ---

void WantedDragon::fingerMoved(Vec2 place) {
    if (netActive) net->setPosition(place);
    stretchRope();
}

void WantedDragon::fixedUpdate(float) {
    stretchRope();
    std::erase_if(dragons, [this](const auto& dragon) { return !has(dragon); });
    if (netActive && !catching) collisionDetection();
}

// The rope goes from the wizard's hand to the rim of the net.
void WantedDragon::stretchRope() {
    const Vec2 from = toNode(wizard->toWorld(hand)), way = net->position() - from;
    rope->setPosition(from);
    rope->setSize({scaled(ropeWidth), std::max(way.length() - scaled(netRadius), 0.f)});
    rope->setRotation(std::atan2(way.x, way.y) / radiansPerDegree);
}

void WantedDragon::collisionDetection() {
    for (const auto& dragon : dragons) {
        const Vec2 marker = dragon->position() + markerPlace * dragon->scale();
        if (isDecided() || marker.distance(net->position()) > scaled(netRadius + markerRadius)) continue;
        entangle(*dragon);
        if (dragon->level() > wizardLevel())
            lose(lossSeconds);
        else
            catchDragon(*dragon);
    }
}

// Attaches the dragon to the net.
void WantedDragon::entangle(RankedDragon& dragon) {
    const RefPtr<Node> kept = &dragon;
    dragon.stopAllActions();
    dragon.removeFromParentAndCleanup(false);
    dragon.setScale(dragon.level() > wizardLevel() ? 1 : caughtScale);
    dragon.play(DragonSequence::wincing);
    net->add(&dragon, net->middle() - markerPlace * dragon.scale(), 1);
}

void WantedDragon::catchDragon(RankedDragon& dragon) {
    playGameSound("catch-dragon.mp3");
    if (has(tutorial)) {
        tutorial->removeFromParent();
        if (hintHand) hintHand->removeFromParent();
        tutorialComplete.set(1);
    }
    dragon.plate()->setVisible(false);
    dragon.run(sequence(delay(inNetSeconds), removeSelf()));
    catching = true;
    scheduleOnce("collisionActivation", [this](float) { catching = false; }, inNetSeconds + restSeconds);

    ++caughtCount;
    wizardLevelLabel->setText(std::to_string(wizardLevel()));
    warnOfStronger();
    swell(*wizardLevelLabel);
    targetLabel->setText(localized("Target: %@/%@", caughtCount, target));
    addEvolveFlash(*wizard, {wizard->middle().x, 0}, 1.5f);
    if (caughtCount == target) win(endSeconds, [] { storedLevel.set(storedLevel.nextOf(levels)); });
}
