#include "game/store/DragonReveal.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "game/app/Constants.h"
#include "game/data/DBProductInfo.h"
#include "game/market/Dais.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/DragonCards.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelWidgets.h"
#include "game/ui/ParticlePresets.h"
#include "game/ui/Scenery.h"

namespace {

// A size that grows with the number of stars; `least` is for none.
struct Growth {
    float least, perStar;
    float with(int stars) const { return least + perStar * static_cast<float>(stars); }
};
constexpr Growth dragonWidth{371, 29}, daisWidth{330, 22};
constexpr Growth raysShare{1.3f, 0.12f};  // width of the rays, relative to the dragon's width
constexpr int starsWithRays = 3, starsWithFireworks = 5;

constexpr float daisBottom = -355, roomBelow = 108;  // for the button
constexpr Vec2 foot{0, -240}, starsPlace{0, -312};
// Shares of the dragon's width: heights above its feet, and the distance to each side of its middle.
constexpr float breastHeight = 0.45f, fireworkHeight = 0.75f, fireworkDistance = 0.4f;
constexpr float starWidth = 54, starGap = 2, fallingStarScale = 2.5f, turnSeconds = 20;
constexpr Size starPlateMargin{30, 8};

constexpr float burstScale = 2, fireworkScale = 1.4f, burstDelay = 0.3f, dragonDelay = 0.5f,
                popSeconds = 0.35f, starsDelay = 0.85f, starStagger = 0.12f, starSeconds = 0.15f;
constexpr float fireworkDelays[] = {0.6f, 0.9f};  // for the left and the right one

enum Z : int { raysZ, daisZ, burstZ, dragonZ, starZ };

void popUp(Node& node, float wait) {
    const float scale = node.scale();
    node.setScale(0);
    node.run(sequence(delay(wait), easeBackOut(scaleTo(popSeconds, scale))));
}

void appear(Node& node) {
    node.setOpacity(0);
    node.run(fadeIn(DragonReveal::coverSeconds));
}

}  // namespace

bool DragonReveal::init(const DBProductInfo& kind, float roomAbove) {
    if (!Node::init()) return false;
    setSize(Stage::safeArea().size());
    Sprite* landscape = add(Sprite::create(inAppPurchaseBackgroundPath + "in-app-bg-element-id-" +
                                           std::to_string(kind.element) + ".jpg"),
                            Stage::windowSize().middle() - Stage::safeArea().origin());
    fillRoom(*landscape, Stage::windowSize());
    appear(*landscape);
    canvas = &DesignCanvas::fitWholeDesign(*this);
    fitStage(foot.y + dragonWidth.with(kind.star), roomAbove);
    Sprite* dais = addDais(*canvas, kind.element, foot, daisWidth.with(kind.star));
    dais->setZ(daisZ);
    appear(*dais);
    burstAfter(burstDelay, ParticleStarExplosion::create,
               foot + Vec2{0, dragonWidth.with(kind.star) * breastHeight}, burstScale);
    loadDragon(kind.productid, kind.star);
    loadStars(kind.star);
    return true;
}

// Makes the stage smaller and lower when a wide window has too little height above the button.
void DragonReveal::fitStage(float head, float roomAbove) {
    const float stagePoint = canvas->parent()->scale();  // differs from deviceScale in some windows
    const float edge = size().height / 2 / stagePoint;
    const float top = edge - scaled(roomAbove) / stagePoint, bottom = scaled(roomBelow) / stagePoint - edge;
    const float scale = std::min(1.f, (top - bottom) / (head - daisBottom));
    canvas->setScale(scale);
    canvas->setY(canvas->y() + std::min(0.f, top - head * scale));
}

void DragonReveal::loadDragon(int kind, int stars) {
    const float width = dragonWidth.with(stars);
    if (stars >= starsWithRays) {
        Sprite* rays = canvas->picture(storeDailyBonusPath + "daily-bonus-glowback.png",
                                       {foot + Vec2{0, breastHeight * width}, width * raysShare.with(stars)});
        rays->setZ(raysZ);
        rays->run(forever(rotateBy(turnSeconds, 360)));
        popUp(*rays, dragonDelay);
    }
    Sprite* dragon = canvas->picture(
        skeletalAnimationAnimalFrontFacePath + "pi" + std::to_string(kind) + "b-close.png", {foot, width});
    dragon->setAnchor(0.5f, 0);
    dragon->setZ(dragonZ);
    popUp(*dragon, dragonDelay);

    if (stars < starsWithFireworks) return;
    float side = -fireworkDistance;
    for (const float wait : fireworkDelays) {
        burstAfter(wait, ParticleStarExplosionFireWork::create, foot + Vec2{side, fireworkHeight} * width,
                   fireworkScale);
        side = fireworkDistance;
    }
}

// The stars fall onto the dais one by one.
void DragonReveal::loadStars(int stars) {
    Node* row = DragonCards::loadProductStar(stars, starWidth, starGap);
    Node* plate = PanelWidgets::createPlate(
        elementPath + "product-star-back.png",
        {row->size().width + starPlateMargin.width, starWidth + starPlateMargin.height});
    popUp(*canvas->add(plate, starsPlace, starZ), starsDelay - popSeconds);
    float wait = starsDelay;
    for (Node* star : row->children()) {
        const float scale = star->scale();
        star->setScale(fallingStarScale * scale);
        star->setOpacity(0);
        star->run(
            sequence(delay(wait), together(fadeIn(starSeconds / 2), easeIn(scaleTo(starSeconds, scale), 2))));
        wait += starStagger;
    }
    canvas->add(row, starsPlace - row->size().middle(), starZ);
}

void DragonReveal::burstAfter(float seconds, Particles* (*create)(), Vec2 place, float scale) {
    run(sequence(delay(seconds), call([this, create, place, scale] {
                     canvas->add(create(), place, burstZ)->setScale(scale);
                 })));
}
