#include "game/ui/CollectCoinsNode.h"

#include <cmath>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/core/Random.h"
#include "engine/scene/Sprite.h"
#include "game/data/Resources.h"
#include "game/park/GameNode.h"
#include "game/ui/Layout.h"
#include "game/ui/PLOMScoreBar.h"
#include "game/ui/ResourceChip.h"

namespace {

constexpr int icons = 10;
constexpr float launchGap = 0.05f, flightSeconds = 0.8f, fadeSeconds = 0.2f, spinSeconds = 0.5f;
constexpr int bendAcross = 100, bendUp = 200;

}  // namespace

bool CollectCoinsNode::init(int resourceId) {
    resource = resourceId;
    schedule(&CollectCoinsNode::launch, launchGap);
    return Node::init();
}

void CollectCoinsNode::launch(float) {
    const float zoom = GameNode::zoom();
    Sprite* icon = Sprite::create(ResourceChip::pictureOf(resource));
    icon->setScale(deviceScale() / zoom);
    icon->setRotation(180.f * static_cast<float>(launched));
    addChild(icon, -launched);
    icon->run(forever(sequence(rotateTo(spinSeconds, 180), rotateTo(spinSeconds, 360))));

    const int side = launched % 2 ? 1 : -1, wide = static_cast<int>(std::ceil(zoom));
    const auto bend = [&](int range) {
        return static_cast<float>(side * static_cast<int>(Random::system() % (range / wide)));
    };
    const Vec2 target = toNode(PLOMScoreBar::placeOfResource(resource));
    icon->run(curveTo(flightSeconds, {0, 0}, {bend(bendAcross), bend(bendUp)}, target));

    const bool isLast = ++launched == icons;
    icon->run(sequence(delay(flightSeconds), fadeOut(fadeSeconds), call([this, isLast] {
                           if (isLast) removeFromParent();
                       })));
    if (isLast) unschedule(&CollectCoinsNode::launch);
}
