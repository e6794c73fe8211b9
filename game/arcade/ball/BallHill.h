// The hillside down which the ball game's things slide. Its place is the ball's foot; it reaches beyond every edge of the
// window below it.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class BallHill : public Node {
public:
    static BallHill* create() { return make<BallHill>(); }
    bool init() override;

    void roll(float worldSeconds);  // as far as the things on it slide

private:
    WeakPtr<Node> tiles;
    float tileWidth = 1;
};
