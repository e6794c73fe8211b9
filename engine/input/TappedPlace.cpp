#include "engine/input/TappedPlace.h"

#include <algorithm>
#include <typeinfo>

#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Node.h"

namespace engine {

namespace {

constexpr float doubleTapSeconds = 0.4f, seenSeconds = 1;

}  // namespace

TappedPlace::Sight::Sight(Node& seen)
    : node(&seen), name(seen.name()), kind(typeid(seen)), place(seen.worldBox().middle()) {
    if (const Node* around = TouchDispatcher::windowAround(seen))
        window = typeid(*around).name() + around->name();
}

bool TappedPlace::Sight::isSucceededBy(const Sight& other) const {
    return !(node && node->isInScene()) && kind == other.kind && name == other.name &&
           window == other.window && place.distance(other.place) < fingerBreadth() / 2;
}

bool TappedPlace::isNear(Vec2 world) const {
    return middle.distance(world) < fingerBreadth();
}

void TappedPlace::look(const std::set<Node*>& reachable) {
    sinceLook = 0;
    for (Node* node : reachable) remember(*node);
}

void TappedPlace::remember(Node& node) {
    if (std::ranges::none_of(sights, [&](const Sight& sight) { return sight.node == &node; }))
        sights.emplace_back(node);
}

bool TappedPlace::knows(Node& node) const {
    if (std::ranges::any_of(sights, [&](const Sight& sight) { return sight.node == &node; })) return true;
    const Sight now(node);
    return std::ranges::any_of(sights, [&](const Sight& sight) { return sight.isSucceededBy(now); });
}

void TappedPlace::lift() {
    --fingersDown;
    sinceLift = 0;
}

void TappedPlace::passTime(float seconds) {
    sinceLook += seconds;
    if (fingersDown == 0) sinceLift += seconds;
}

bool TappedPlace::isOver() const {
    return sinceLift > doubleTapSeconds;
}

bool TappedPlace::isUpToDate() const {
    return sinceLook < seenSeconds;
}

}  // namespace engine
