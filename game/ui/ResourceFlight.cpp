#include "game/ui/ResourceFlight.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "engine/scene/Sprite.h"
#include "game/ui/FeedbackHelper.h"

namespace {

constexpr int maxIcons = 10;
constexpr float spinSeconds = 0.5f, fadeSeconds = 0.2f;
constexpr int tickFeedback = 2;

}  // namespace

bool ResourceFlight::init(std::string iconPicture, int iconCount, const Style& newStyle) {
    if (!Node::init()) return false;
    picture = std::move(iconPicture);
    style = newStyle;
    count = std::clamp(iconCount, 1, maxIcons);
    schedule(&ResourceFlight::launch, launchGap);
    return true;
}

void ResourceFlight::launch(float) {
    Sprite* icon = Sprite::create(picture);
    icon->setScale(style.iconScale);
    icon->setRotation(180.f * static_cast<float>(launched));
    addChild(icon, -launched);
    icon->run(forever(sequence(rotateTo(spinSeconds, 180), rotateTo(spinSeconds, 360))));

    // Curves alternate between both sides.
    const float side = launched % 2 ? 1 : -1;
    const Vec2 lean{side * Random::real(0, style.bend.x), side * Random::real(0, style.bend.y)};
    std::vector<ActionPtr> steps;
    Vec2 start;
    float seconds = curveSeconds;
    if (style.scatter > 0) {
        start = {Random::real(-style.scatter, style.scatter), Random::real(-style.scatter, style.scatter)};
        steps = {moveTo(scatterSeconds, start), delay(restSeconds)};
        seconds += scatterSeconds + restSeconds;
    }
    steps.push_back(curveTo(curveSeconds, start, lean, target()));
    icon->run(sequence(std::move(steps)));

    const bool isLast = ++launched == count;
    icon->run(sequence(delay(seconds), call([vibrates = style.vibrates] {
                           if (vibrates) FeedbackHelper::giveHapticFeedback(tickFeedback);
                       }),
                       fadeOut(fadeSeconds), call([this, isLast] {
                           if (isLast) removeFromParent();
                       })));
    if (isLast) unschedule(&ResourceFlight::launch);
}
