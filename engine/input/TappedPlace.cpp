#include "engine/input/TappedPlace.h"

#include <algorithm>
#include <typeinfo>
#include <utility>

#include "engine/input/TouchDispatcher.h"
#include "engine/scene/NodeExtras.h"

namespace engine {

namespace {

constexpr float doubleTapSeconds = 0.46f;  // from the first lift; also covers quick triple taps
constexpr float lookSeconds = 1;           // after such a pause, the player has seen what he taps
constexpr float newPriceSeconds = 2;
// The most that a long frame adds to the time, because the player sees what a tap has opened only after that
// frame. The frame that reports the lifted finger adds less, because the finger may have lifted near its end.
constexpr float longestFrameSeconds = 0.4f, longestLiftSeconds = 0.1f;

double now = 0;
bool isJustLifted = false;  // in this frame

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
           window == other.window && place.distance(other.place) < fingerBreadth() / 2;
}

TappedPlace::TappedPlace(Node* target, Vec2 finger)
    : place(finger), pressed(target), newestListener(TouchListenerEntry::count), touched(now) {}

void TappedPlace::follow(const TappedPlace& last, const TapTarget& target, Node* nodeThere) {
    if (now - last.lifted > lookSeconds) return;
    const bool isSame = last.pressed.isSucceededBy(pressed);
    // A new node right under the finger is no neighbour. Farther away, the window may have recreated one.
    const bool isNeighbour =
        target.listener <= last.newestListener || place.distance(last.place) > fingerBreadth() / 2;
    const bool isExpected = isSame || (isNeighbour && last.pressed.isSucceededBy(SeenNode(nodeThere)));
    appeared = isExpected ? last.appeared : last.lifted;
    repeats = isSame && now - last.lifted <= doubleTapSeconds;
}

void TappedPlace::lift() {
    lifted = now;
    prolong();
}

void TappedPlace::prolong() {
    prolonged = now;
    isJustLifted = true;
}

bool TappedPlace::isNear(Vec2 world) const {
    return place.distance(world) < fingerBreadth();
}

bool TappedPlace::isRecent() const {
    return now - prolonged <= doubleTapSeconds;
}

bool TappedPlace::isIgnored() const {
    return touched - appeared <= doubleTapSeconds;
}

bool TappedPlace::isSurprise() const {
    return touched - appeared <= newPriceSeconds;
}

void TappedPlace::passTime(float seconds) {
    now += std::min(seconds, std::exchange(isJustLifted, false) ? longestLiftSeconds : longestFrameSeconds);
}

}  // namespace engine
