// An egg cracks in its nest. The first dragon of its kind also shows itself there, large, before it hops home; the view
// goes there and follows it. The node removes itself.
#pragma once

#include "engine/action/Action.h"
#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class DBProductInfo;

class Hatching : public Node {
public:
    static Hatching* create(const DBProductInfo& kind, bool isFirst) { return make<Hatching>(kind, isFirst); }
    bool init(const DBProductInfo& kind, bool isFirst);

    static ActionPtr burst(bool isFirst);  // for the egg in the nest, which this node's shells replace
    // Until the dragon leaves the nest.
    static float seconds(bool isFirst);
    static Vec2 foot();  // the dragon's, from the egg

private:
    void showDragon(int kind);
};
