#include "game/arcade/ball/BallHill.h"

#include "engine/app/Stage.h"
#include "engine/scene/Sprite.h"
#include "game/arcade/ball/BallCourse.h"
#include "game/arcade/ball/Universal.h"
#include "game/ui/Layout.h"

namespace {

constexpr float roadTopRise = 46, seamOverlap = 1;

}  // namespace

bool BallHill::init() {
    setScale(deviceScale());
    setRotation(-std::atan(BallCourse::slope) / radiansPerDegree);
    tiles = add(Node::create(), {0, roadTopRise});
    const float reach = Stage::windowSize().width / deviceScale();
    for (float x = -reach; x < reach + tileWidth; x += tileWidth) {
        Sprite* tile = tiles->add(Sprite::create(Universal::themedPicture("background-path-")), {x, 0});
        tile->setAnchor(0, 1);
        // The minimum avoids an endless loop if the picture is missing.
        tileWidth = std::max(tile->size().width - seamOverlap, roadTopRise);
    }
    return Node::init();
}

void BallHill::roll(float worldSeconds) {
    tiles->setX(std::fmod(tiles->x() - BallCourse::itemVelocity.length() * worldSeconds, tileWidth));
}
