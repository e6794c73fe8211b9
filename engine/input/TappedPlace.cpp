#include "engine/input/TappedPlace.h"

#include <algorithm>
#include <typeinfo>
#include <utility>

#include "engine/input/TouchDispatcher.h"
#include "engine/scene/NodeExtras.h"

namespace engine {

namespace {

constexpr float doubleTapSeconds = 0.4f;
constexpr float slowDoubleTapSeconds = 1;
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

bool TappedPlace::isExpected(const TapTarget& target, Vec2 finger, Node* nodeThere) const {
    if (!pressed || pressed->isSucceededBy(SeenNode(target.node))) return true;
    // A new node right under the finger is no neighbour. Farther away, the window may have recreated one.
    const bool isNeighbour =
        target.listener <= newestListener || place.distance(finger) > fingerBreadth() / 2;
    return isNeighbour && pressed->isSucceededBy(SeenNode(nodeThere));
}

bool TappedPlace::allowsPress(const TapTarget& target, Vec2 finger, Node* nodeThere) {
    const SeenNode touched(target.node);
    const bool isFirstTouch = !surprise || !surprise->isSucceededBy(touched);
    if (isFirstTouch && !isDoubleTap()) surprise.reset();
    if (isExpected(target, finger, nodeThere)) return true;
    if (isFirstTouch) {
        surprise = touched;
        surpriseSince = age;
    }
    if (!isDoubleTap()) return true;
    if (isFirstTouch) return false;
    const bool replacesClose =
        touched.name == "close" && pressed->name == "close" && touched.isNear(*pressed);
    return target.isField || replacesClose || age - surpriseSince >= newButtonSeconds;
}

bool TappedPlace::repeats(const TapTarget& target) const {
    return isDoubleTap() && pressed && pressed->isSucceededBy(SeenNode(target.node));
}

bool TappedPlace::isSurprise(const TapTarget& target) const {
    return !target.isField && surprise && surprise->isSucceededBy(SeenNode(target.node)) &&
           age - surpriseSince < newButtonSeconds;
}

void TappedPlace::remember(const TapTarget& target, Vec2 finger) {
    place = finger;
    pressed.emplace(target.node);
    newestListener = TouchListenerEntry::count;
}

void TappedPlace::removeFinger() {
    --fingersDown;
    sinceLift = 0;
    isJustLifted = allowsSlowDoubleTap = true;
}

void TappedPlace::passTime(float seconds) {
    seconds = std::min(seconds, longestFrameSeconds);
    age += seconds;
    if (fingersDown > 0) return;
    sinceLift += std::exchange(isJustLifted, false) ? std::min(seconds, longestLiftSeconds) : seconds;
}

bool TappedPlace::isDoubleTap() const {
    return sinceLift <= doubleTapSeconds;
}

bool TappedPlace::isOver() const {
    return sinceLift > (allowsSlowDoubleTap ? slowDoubleTapSeconds : doubleTapSeconds);
}

}  // namespace engine
