// The hillside of the ball game. Positioned at the ball's foot; extends beyond the window's edges.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class BallHill : public Node {
public:
    static BallHill* create() { return make<BallHill>(); }
    bool init() override;

    void roll(float worldSeconds);  // scrolls at the same speed as the objects on it

private:
    WeakPtr<Node> tiles;
    float tileWidth = 1;
};
