// The animation of an egg hatching in its nest. The first dragon of its kind is also shown large before it
// hops home; the nursery moves the camera with it. The node removes itself.
#pragma once

#include "engine/action/Action.h"
#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class DBProductInfo;

class Hatching : public Node {
public:
    static Hatching* create(const DBProductInfo& kind, bool isFirst) { return make<Hatching>(kind, isFirst); }
    bool init(const DBProductInfo& kind, bool isFirst);

    // For the nursery's own egg: shakes and then removes it, because this node shows the cracking one.
    static ActionPtr shakeAndRemove(bool isFirst);
    // Duration until the dragon leaves the nest.
    static float seconds(bool isFirst);
    static Vec2 foot();  // where the dragon stands, relative to the egg

private:
    void showDragon(int kind);
};
