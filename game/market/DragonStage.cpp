#include "game/market/DragonStage.h"

#include "engine/action/Action.h"
#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Elements.h"
#include "game/market/Dais.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/OneTimeAnimation.h"
#include "game/ui/PanelWidgets.h"

namespace {

constexpr int levelUpFigure = 7557, evolveFigure = 7634, evolveAge = 4, evolveSequence = 1;
constexpr uint8_t backLightOpacity = 50, levelUpOpacity = 150;
constexpr int bodyZ = 1, effectZ = 2;

constexpr Vec2 raysPlace{0, 110}, lightsPlace{0, -70}, effectPlace{0, -25};
constexpr float daisWidth = 350, lightsScale = 0.8f, levelUpScale = 1.25f, evolveScale = 0.95f,
                turnSeconds = 40;
// Seconds after the crystals appear.
constexpr float crystalsClosed = 0.6f, crystalsBurst = 1.2f, crystalsGone = 1.5f;

// Each age is slightly taller than the previous one, and all fill the stage.
constexpr DragonAge::Scales bodyScales{1.9f, 1.35f, 1.18f};

}  // namespace

bool DragonStage::init(const DBProductInfo& kind, int ageLevel) {
    if (!Node::init()) return false;
    productId = kind.productid;
    age = ageLevel;
    loadLights(kind.element);
    addDais(*this, kind.element, {}, daisWidth);
    loadProductBody();
    return true;
}

void DragonStage::loadLights(int element) {
    add(Sprite::create(storeProductUpdatePath + "stage-rays.png"), raysPlace)
        ->run(forever(rotateBy(turnSeconds, 360)));
    for (const auto& [figure, z] : {std::pair{Elements::InAppProductBGIdForElementId(element), 0},
                                    {Elements::InAppProductGlowIdForElementId(element), effectZ}}) {
        Skeleton* lights = PanelWidgets::loadSkeletonAnimation(figure, "b", "1");
        PanelWidgets::addBlendModeInSkeleton(lights);
        if (z == 0) lights->setOpacity(backLightOpacity);
        lights->setScale(-lightsScale, lightsScale);
        add(lights, lightsPlace, z);
    }
}

void DragonStage::loadProductBody() {
    if (body) body->removeFromParent();
    body = FighterAnimation::create(productId, age, false);
    if (!body) return;
    body->setName("dragon");
    body->setScale(-bodyScales.at(age), bodyScales.at(age));
    body->startNewAnimation(DragonSequence::standing);
    body->showCloseUp();
    body->addShadow();
    addChild(body.get(), bodyZ);
}

void DragonStage::showSilhouette() {
    if (body) body->setBlackAndWhite();
}

void DragonStage::cheer() {
    if (body) body->startNewAnimation(DragonSequence::happy);
}

void DragonStage::showLevelUp(int ageLevel) {
    if (std::exchange(age, ageLevel) != ageLevel) loadProductBody();
    cheer();
    if (!hasChild(levelUpEffect.get())) {
        levelUpEffect = OneTimeAnimation::create(levelUpFigure, 1, false, skeletalAnimationOtherPath);
        if (!levelUpEffect) return;
        levelUpEffect->setScale(levelUpScale);
        levelUpEffect->setOpacity(levelUpOpacity);
        levelUpEffect->addBlendMode();
        add(levelUpEffect.get(), effectPlace, effectZ);
    }
    levelUpEffect->startNewAnimation(0);
}

void DragonStage::showEvolution(int ageLevel) {
    if (ageLevel == age) return showLevelUp(ageLevel);
    age = ageLevel;
    // The dragon faces forward while the crystals rise. Then it is hidden, so that no part sticks out of
    // them.
    if (body) body->startNewAnimation(DragonSequence::standing);
    addEvolveEffect();
    run(sequence(delay(crystalsClosed), call([this] {
                     if (body) body->setVisible(false);
                 }),
                 delay(crystalsBurst - crystalsClosed), call([this] { loadProductBody(); }),
                 delay(crystalsGone - crystalsBurst), call([this] { cheer(); })));
}

// Crystals cover the old body, then burst and reveal the new one.
void DragonStage::addEvolveEffect() {
    FighterAnimation* effect = FighterAnimation::create(
        evolveFigure, evolveAge, false, skeletalAnimationRigOtherPath + std::to_string(evolveFigure) + "/");
    if (!effect) return;
    effect->setScale(evolveScale);
    effect->startNewAnimation(evolveSequence);
    add(effect, effectPlace, effectZ);
}

// Called at the end of an animation: the dragon returns to standing, an effect is removed.
void DragonStage::setDragonAnimation(FighterAnimation* figure) {
    if (figure == body.get()) return figure->startNewAnimation(DragonSequence::standing);
    figure->removeFromParent();
}
