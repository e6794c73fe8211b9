#include "game/minigames/arena/DragonEvolutionMainNode.h"

#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/minigames/arena/DragonEvolution.h"
#include "game/minigames/joystick/TouchJoystickSkin.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/GuideArrow.h"

namespace {

constexpr StoredNumber storedLevel{"Dragon_Evolution_Level_", 1},
    tutorialComplete{"Dragon_Evolution_Tutorial_Complete_"};

constexpr float speed = 120;  // in points per second
constexpr float winSeconds = 2.25f, lossSeconds = 1.25f, hintSeconds = 2;
constexpr int joystickZ = 100, hintZ = 90;

constexpr Vec2 targetInset{130, 66};
constexpr PicturePlace targetPlate{{}, 240};
constexpr TextPlace targetHeading{{0, 22}, 28, {200, 0}}, targetNumber{{0, -16}, 42};
constexpr float hintRise = 200, hintFigureScale = 0.7f;
constexpr TextPlace hintText{{0, -125}, 45, {560, 0}};
constexpr float shadeHeight = 80, gateArrowInset = 55;

}  // namespace

bool DragonEvolutionMainNode::init() {
    if (!initMinigame({.id = MinigameId::dragonEvolution,
                       .name = "DragonEvolutionMainNode",
                       .event = "evolution_masters",
                       .music = "DragonEvolution/bg-music-evolution-masters.mp3"}))
        return false;
    const auto& enemies = ArenaRules::arenaEnemyLevels(storedLevel.row(ArenaRules::arenaLevelCount));
    arena = add(DragonEvolution::create(enemies, whileAlive(this, [this](bool won) { endMatch(won); })), {});
    loadJoystick();
    target = ArenaRules::levelTarget(enemies);
    loadLevelInfo();
    if (tutorialComplete.get() == 0) loadTutorial();
    schedule(&DragonEvolutionMainNode::fixedUpdate);
    return true;
}

void DragonEvolutionMainNode::loadJoystick() {
    auto* skin =
        add(TouchJoystickSkin::create(imagesMinigameDragonEvolutionJoystickPath + "joystick-back.png",
                                      imagesMinigameDragonEvolutionJoystickPath + "joystick-btn.png"),
            {}, joystickZ);
    skin->setScale(deviceScale());
    skin->setVisible(false);
    joystick = skin->getJoystick();
    joystick->onTouchVisible = true;
    joystick->deadRadius = 1;
}

void DragonEvolutionMainNode::loadLevelInfo() {
    auto& box =
        DesignCanvas::addTo(*this, Vec2{panelSize.width, panelSize.height} - targetInset * deviceScale());
    box.picture(imagesMinigamePullThePinPath + "bar.png", targetPlate)->setOpacity(210);
    box.text("Level Target: ", targetHeading);
    box.text(std::to_string(target), targetNumber)->setName("goal-text");
}

void DragonEvolutionMainNode::loadTutorial() {
    auto& hint = DesignCanvas::addTo(*this, {panelSize.width / 2, scaled(hintRise)}, hintZ);
    hint.picture(imagesMinigameDragonEvolutionPath + "blacklayer.png", {hintText.at})
        ->setSize({panelSize.width / deviceScale(), shadeHeight});
    Skeleton* hand = hint.add(Skeleton::create(imagesMinigameDragonEvolutionPath + "7639/7639b.json"), {});
    hand->setScale(hintFigureScale);
    hand->play("1", true);
    hint.text("SWIPE TO MOVE", hintText);
    after(hintSeconds, [shown = WeakPtr<Node>(&hint)] {
        if (shown) shown->removeFromParent();
        tutorialComplete.set(1);
    });
}

void DragonEvolutionMainNode::fixedUpdate(float seconds) {
    arena->steer(joystick->getVelocity() * (speed * seconds));
    showWayToGate();
}

// Shows players who have eaten enough where the gate is, because on tall screens it is out of sight.
void DragonEvolutionMainNode::showWayToGate() {
    const bool isReady = arena->dragonLevel() >= target && !arena->hasFightBegun();
    if (isReady && !gateArrow)
        gateArrow = addGuideArrow(*this, {panelSize.width - scaled(gateArrowInset), arena->gateY()},
                                  Pointing::right, deviceScale(), hintZ);
    if (!isReady && gateArrow) gateArrow->removeFromParent();
}

void DragonEvolutionMainNode::endMatch(bool won) {
    if (won)
        win(winSeconds, [] { storedLevel.set(storedLevel.nextOf(ArenaRules::arenaLevelCount)); });
    else
        lose(lossSeconds);
}
