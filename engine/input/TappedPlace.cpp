#include "engine/input/TappedPlace.h"

#include <algorithm>
#include <typeinfo>
#include <utility>

#include "engine/input/TouchDispatcher.h"
#include "engine/scene/NodeExtras.h"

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
    return place.distance(world) < fingerBreadth();
}

bool TappedPlace::allowsPress(const TapTarget& target, Vec2 finger, Node* nodeThere) {
    if (!pressed || repeats(target)) return true;
    const SeenNode touched(target.node);
    // A new node right under the finger is no neighbour. Farther away, the window may have recreated one.
    const bool isNeighbour =
        target.listener <= newestListener || place.distance(finger) > fingerBreadth() / 2;
    if (isNeighbour && pressed->isSucceededBy(SeenNode(nodeThere))) return true;
    if (!refused || !refused->isSucceededBy(touched)) {
        refused = touched;
        refusedSince = age;
        return false;
    }
    const bool replacesClose =
        touched.name == "close" && pressed->name == "close" && touched.isNear(*pressed);
    return target.isField || replacesClose || age - refusedSince >= newButtonSeconds;
}

bool TappedPlace::repeats(const TapTarget& target) const {
    return pressed && pressed->isSucceededBy(SeenNode(target.node));
}

void TappedPlace::remember(const TapTarget& target, Vec2 finger) {
    place = finger;
    pressed.emplace(target.node);
    newestListener = TouchListenerEntry::count;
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
