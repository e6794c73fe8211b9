#include "engine/input/TappedPlace.h"

#include <algorithm>
#include <typeinfo>
#include <utility>

#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Node.h"

namespace engine {

namespace {

constexpr float doubleTapSeconds = 0.4f;
constexpr float newButtonSeconds = 2;  // how long a new button ignores touches
// The most that a long frame adds to the time, because the player sees what a tap has opened only after that
// frame. The frame that reports the lifted finger adds less, because the finger may have lifted near its end.
constexpr float longestFrameSeconds = 0.33f, longestLiftSeconds = 0.1f;

}  // namespace

TappedPlace::SeenNode::SeenNode(Node* seen) : node(seen), kind(typeid(void)) {
    if (!seen) return;
    name = seen->name();
    kind = typeid(*seen);
    place = seen->worldBox().middle();
    if (const Node* parentWindow = TouchDispatcher::windowAround(*seen))
        window = typeid(*parentWindow).name() + parentWindow->name();
}

// Whether the other is the same node, or the one that has replaced it.
bool TappedPlace::SeenNode::isSucceededBy(const SeenNode& other) const {
    if (other.node && node == other.node.get()) return true;
    return !(node && node->isInScene()) && kind == other.kind && name == other.name &&
           window == other.window && isNear(other);
}

bool TappedPlace::SeenNode::isNear(const SeenNode& other) const {
    return place.distance(other.place) < fingerBreadth() / 2;
}

bool TappedPlace::isNear(Vec2 world) const {
    return middle.distance(world) < fingerBreadth();
}

void TappedPlace::remember(Vec2 place, Node* node) {
    spots.push_back({place, SeenNode(node)});
}

bool TappedPlace::allowsPress(const TapTarget& target, Vec2 finger,
                              const std::function<TapTarget(Vec2)>& targetAt) {
    const auto distance = [&](const Spot& spot) { return spot.place.distance(finger); };
    const Spot& spot = *std::ranges::min_element(spots, {}, distance);
    SeenNode touched(target.node);
    if (spot.shown.isSucceededBy(touched) || spot.shown.isSucceededBy(SeenNode(targetAt(spot.place).node)))
        return true;

    const auto known =
        std::ranges::find_if(newNodes, [&](const SeenNode& seen) { return seen.isSucceededBy(touched); });
    if (known != newNodes.end())
        return target.isField || known->replacesClose || age - known->since >= newButtonSeconds;
    touched.since = age;
    touched.replacesClose =
        touched.name == "close" && spot.shown.name == touched.name && touched.isNear(spot.shown);
    newNodes.push_back(std::move(touched));
    return false;
}

void TappedPlace::removeFinger() {
    --fingersDown;
    sinceLift = 0;
    isJustLifted = true;
}

void TappedPlace::passTime(float seconds) {
    seconds = std::min(seconds, longestFrameSeconds);
    age += seconds;
    if (fingersDown > 0) return;
    sinceLift += std::exchange(isJustLifted, false) ? std::min(seconds, longestLiftSeconds) : seconds;
}

bool TappedPlace::isOver() const {
    return sinceLift > doubleTapSeconds;
}

}  // namespace engine
