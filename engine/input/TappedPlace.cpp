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

TappedPlace::SeenNode::SeenNode(Node& seen)
    : node(&seen), name(seen.name()), kind(typeid(seen)), place(seen.worldBox().middle()) {
    if (const Node* parentWindow = TouchDispatcher::windowAround(seen))
        window = typeid(*parentWindow).name() + parentWindow->name();
}

bool TappedPlace::SeenNode::isSucceededBy(const SeenNode& other) const {
    return !(node && node->isInScene()) && kind == other.kind && name == other.name &&
           window == other.window && isNear(other);
}

bool TappedPlace::SeenNode::isNear(const SeenNode& other) const {
    return place.distance(other.place) < fingerBreadth() / 2;
}

bool TappedPlace::isNear(Vec2 world) const {
    return middle.distance(world) < fingerBreadth();
}

void TappedPlace::remember(Node& node) {
    if (std::ranges::none_of(seenNodes, [&](const SeenNode& seen) { return seen.node == &node; }))
        seenNodes.emplace_back(node);
}

bool TappedPlace::allowsPress(Node& node, bool isField) {
    auto known = std::ranges::find_if(seenNodes, [&](const SeenNode& seen) { return seen.node == &node; });
    if (known == seenNodes.end()) {
        SeenNode newcomer(node);
        newcomer.since = age;
        known = std::ranges::find_if(seenNodes,
                                     [&](const SeenNode& seen) { return seen.isSucceededBy(newcomer); });
        if (known == seenNodes.end()) {
            newcomer.replacesClose =
                newcomer.name == "close" && std::ranges::any_of(seenNodes, [&](const SeenNode& seen) {
                    return seen.name == newcomer.name && newcomer.isNear(seen);
                });
            seenNodes.push_back(std::move(newcomer));
            return false;
        }
    }
    return isField || known->replacesClose || age - known->since >= newButtonSeconds;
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
