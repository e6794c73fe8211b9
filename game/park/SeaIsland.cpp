#include "game/park/SeaIsland.h"

#include "engine/action/Action.h"
#include "game/app/GameApplication.h"
#include "game/park/PLOMTiledMap.h"
#include "game/ui/Layout.h"

namespace {

constexpr float blinkSeconds = 0.7f;
constexpr Color3B blinkTint{100, 100, 100};

}  // namespace

void SeaIsland::finishInit(Type type, Footprint ground, const std::string& pictureFile) {
    objectType = type;
    tileRect = ground;
    makeRed();
    const float cell = PLOMTiledMap::sharedManager()->cellSize().width;
    setSize(Size{static_cast<float>(ground.width), static_cast<float>(ground.height)} * cell);
    imageName = pictureFile;
    picture = add(Sprite::create(imageName), {size().width / 2, 0});
    picture->setAnchor(0.5f, 0);
    picture->setScale(deviceScale());
    setObjectPosition();
    listenForTaps();
}

void SeaIsland::startFloating(float cells, float seconds) {
    const Vec2 rise{0, cells * PLOMTiledMap::sharedManager()->cellSize().height};
    run(forever(sequence(moveBy(seconds, -rise), moveBy(seconds, rise))));
}

bool SeaIsland::isHit(Vec2 world) const {
    return checkSpriteTouch(*picture, world) &&
           (detect_alpha(*picture, world, imageName) ||
            tileRect.covers(PLOMTiledMap::sharedManager()->tilePosFromLocation(world)));
}

bool SeaIsland::onTouchBegan(Touch* touch) {
    GameApplication* application = GameApplication::sharedApplication();
    if (isTouched() || application->objectTouch || !isHit(touch->location())) return false;
    countTap();
    if (tapCount != 1) return false;
    trackTouch(touch, application->gameState == IslandMode::normal);
    return true;
}

void SeaIsland::onTouchEnded(const Touch& touch) {
    if (!isTouchedBy(touch)) return;
    const bool isTap = !isDragged && !touch.isDragged();
    letGo();
    if (!isTap || GameApplication::sharedApplication()->gameState != IslandMode::normal) return;
    tapped();
}

void SeaIsland::highLightSelf() {
    resetHighLightSelf();
    setObjectSelected();
    picture->run(forever(sequence(tintTo(blinkSeconds, blinkTint), tintTo(blinkSeconds, white))));
}

void SeaIsland::resetHighLight() {
    picture->stopAllActions();
    picture->setColor(white);
    Objects::resetHighLight();
}

void SeaIsland::callSubFunction(Call code) {
    if (code == Call::removeGoalArrow) removeArrowSprite();
    if (code == Call::deselected) resetHighLight();
}
