// Particles behind a result screen: confetti for a victory, rain for a defeat, ashes after a lost wave fight.
#pragma once

#include <vector>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

struct FallingLook;

class ResultWeather : public Node {
public:
    enum Kind { confetti, rain, ashes };

    static ResultWeather* create(Kind kind) { return make<ResultWeather>(kind); }
    bool init(Kind kind);
    void update(float seconds) override;

private:
    const FallingLook* look = nullptr;
    std::vector<WeakPtr<Node>> pieces;
    float age = 0;
};
