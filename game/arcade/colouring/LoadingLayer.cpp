#include "game/arcade/colouring/LoadingLayer.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/ui/ProductBody.h"

namespace {

constexpr uint8_t dimOpacity = 204;
constexpr float iconScale = 1.5f, figureRise = 25, degreesPerSecond = 90, textSize = 40;
constexpr int figureKind = 6505, figureZ = 10, textZ = 20;

}  // namespace

bool LoadingLayer::init(Look look) {
    if (!initWithTouch()) return false;
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    if (look == Look::turningIcon)
        addIcon();
    else
        addFigure();
    addLabelShadow(add(createLabel("LOADING...", scaled(textSize)), panelSize.middle(), textZ));
    return true;
}

void LoadingLayer::addIcon() {
    Sprite* icon = Sprite::create(admobPath + "ads-loading-icon.png");
    icon->setScale(scaled(iconScale));
    add(icon, panelSize.middle() + Vec2{0, sizeInParent(*icon).height / 2 + scaled(figureRise)}, figureZ);
    icon->run(forever(rotateBy(1, degreesPerSecond)));
}

void LoadingLayer::addFigure() {
    ProductBody* figure = ProductBody::create(figureKind, 1, false, skeletalAnimationOtherPath);
    if (!figure) return;
    figure->setScale(deviceScale());
    add(figure, panelSize.middle() + scaled(0, figureRise), figureZ);
    figure->startNewAnimation(0);
}
