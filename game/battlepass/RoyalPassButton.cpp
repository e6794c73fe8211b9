#include "game/battlepass/RoyalPassButton.h"

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/battlepass/PassParts.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/goals/Goal.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/NamePlate.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr float mascotScale = 0.45f;
constexpr Vec2 mascotAt{0, 16}, arrowTip{-95, 0};

}  // namespace

bool RoyalPassButton::init() {
    if (!ImageItem::init(Sprite::create(challengeRoyalPassPath + "btn-royal-pass.png"), nullptr, nullptr,
                         [](MenuItem*) { RoyalPassManager::royalPassCallBack(); }))
        return false;
    setName("pass");
    setScale(deviceScale());
    DesignCanvas& face = DesignCanvas::within(*this, middle(), 1);
    face.add(PassParts::makeMascot(), mascotAt)->setScale(mascotScale);
    timeLeft = PanelTexts::createLabel("", 1);
    addNamePlate(*this, timeLeft.get());
    if (!RoyalPassManager::isTutorialDone()) {
        arrow = addGuideArrow(face, arrowTip, Pointing::right, 1, 1);
        arrow->setName("passArrow");  // not "arrowSprite", because it isn't part of the goals' guidance
        scheduleUpdate();
    }
    return true;
}

// Hides the arrow while another one is shown: for a goal, or for an object that is being placed.
void RoyalPassButton::update(float) {
    const bool isNormalMode = GameApplication::sharedApplication()->gameState == IslandMode::normal;
    if (arrow) arrow->setVisible(isNormalMode && !Goal::sharedManager()->guidedGoal);
}

void RoyalPassButton::showTimeLeft(int seconds) {
    timeLeft->setText(RoyalPassManager::getFullTimeString(seconds));
}

void RoyalPassButton::removeArrowSprite() {
    if (arrow) arrow->removeFromParent();
}
