#include "engine/input/TappedPlace.h"

#include <algorithm>
#include <typeinfo>

#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Node.h"

namespace engine {

namespace {

constexpr float doubleTapSeconds = 0.4f, seenSeconds = 2;

}  // namespace

TappedPlace::Sight::Sight(Node& seen)
    : node(&seen), name(seen.name()), kind(typeid(seen)), place(seen.worldBox().middle()) {
    if (const Node* around = TouchDispatcher::windowAround(seen))
        window = typeid(*around).name() + around->name();
}

bool TappedPlace::Sight::isSucceededBy(const Sight& other) const {
    return !(node && node->isInScene()) && kind == other.kind && name == other.name &&
           window == other.window && isNear(other);
}

bool TappedPlace::Sight::isNear(const Sight& other) const {
    return place.distance(other.place) < fingerBreadth() / 2;
}

bool TappedPlace::isNear(Vec2 world) const {
    return middle.distance(world) < fingerBreadth();
}

void TappedPlace::remember(Node& node) {
    if (std::ranges::none_of(sights, [&](const Sight& sight) { return sight.node == &node; }))
        sights.emplace_back(node);
}

bool TappedPlace::lets(Node& node, bool isField) {
    auto known = std::ranges::find_if(sights, [&](const Sight& sight) { return sight.node == &node; });
    if (known == sights.end()) {
        Sight met(node);
        met.since = age;
        known = std::ranges::find_if(sights, [&](const Sight& sight) { return sight.isSucceededBy(met); });
        if (known == sights.end()) {
            met.isNextToClose = met.name == "close" && std::ranges::any_of(sights, [&](const Sight& sight) {
                                    return sight.name == met.name && met.isNear(sight);
                                });
            sights.push_back(std::move(met));
            return false;
        }
    }
    return isField || known->isNextToClose || age - known->since >= seenSeconds;
}

void TappedPlace::lift() {
    --fingersDown;
    sinceLift = 0;
}

void TappedPlace::passTime(float seconds) {
    age += seconds;
    if (fingersDown == 0) sinceLift += seconds;
}

bool TappedPlace::isOver() const {
    return sinceLift > doubleTapSeconds;
}

}  // namespace engine
