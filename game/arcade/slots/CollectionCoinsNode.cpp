#include "game/arcade/slots/CollectionCoinsNode.h"

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/data/Resources.h"
#include "game/ui/ResourceChip.h"

namespace {

struct Range {
    int min, max;
    float random() const { return static_cast<float>(Random::between(min, max)); }
};
// The random flight of an icon, relative to this node.
constexpr Range startX{-164, 155}, startY{0, 239}, sideways{201, 550}, firstBendX{-99, 100},
    firstBendY{101, 200}, rise{0, 1599}, firstTurn{0, 180}, secondTurn{180, 360};
constexpr float endY = -900, startScale = 1.5f, middleScale = 2.5f, endScale = 3;
constexpr float beatSeconds = 0.25f, flightSeconds = 1, pauseSeconds = 0.2f, fadeSeconds = 0.1f;

}  // namespace

bool CollectionCoinsNode::init(int count, int resourceId) {
    coinCount = count;
    iconName = resourceId == ResourceId::experience ? imagesResourceBarPath + "star.png"
                                                    : ResourceChip::pictureOf(resourceId);
    return Node::init();
}

void CollectionCoinsNode::showSpinCoinAnimation(std::function<void()> completed) {
    whenCompleted = std::move(completed);
    for (int number = 0; number < coinCount; ++number) launch(number);
}

void CollectionCoinsNode::launch(int number) {
    const Vec2 start{startX.random(), startY.random()};
    const float away = number % 2 == 0 ? -sideways.random() : sideways.random();
    const Vec2 firstBend{firstBendX.random(), firstBendY.random()},
        secondBend{away + start.x, start.y + rise.random()};
    const float turns[] = {firstTurn.random(), secondTurn.random()};
    Sprite* icon = add(Sprite::create(iconName), start, number);
    icon->setScale(startScale);
    icon->run(forever(sequence(rotateTo(beatSeconds, turns[0]), scaleTo(beatSeconds, middleScale),
                               rotateTo(beatSeconds, turns[1]), scaleTo(beatSeconds, endScale))));
    icon->run(sequence(curveTo(flightSeconds, firstBend, secondBend, {away + 2 * start.x, endY}),
                       delay(pauseSeconds), call([this] { arrive(); }), fadeOut(fadeSeconds)));
}

void CollectionCoinsNode::arrive() {
    if (++arrivedCount < coinCount) return;
    if (whenCompleted) whenCompleted();
    removeFromParent();
}
