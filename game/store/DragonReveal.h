// Shows a newly won dragon, with its element's landscape behind it; more stars make it larger and brighter.
// Part of the reward reveal, which it covers completely.
#pragma once

#include "engine/scene/Particles.h"
#include "game/EngineNames.h"

class DBProductInfo;
class DesignCanvas;

class DragonReveal : public Node {
public:
    static constexpr float coverSeconds = 0.5f;  // after this time everything behind it is hidden
    static constexpr float showSeconds = 3;      // time for the player to look at it

    // Place it at a panel's origin. `roomAbove` is the height that the panel needs at its upper edge, in design
    // points.
    static DragonReveal* create(const DBProductInfo& kind, float roomAbove) {
        return make<DragonReveal>(kind, roomAbove);
    }
    bool init(const DBProductInfo& kind, float roomAbove);

private:
    void fitStage(float head, float roomAbove);
    void loadDragon(int kind, int stars);
    void loadStars(int stars);
    void burstAfter(float seconds, Particles* (*create)(), Vec2 place, float scale);

    WeakPtr<DesignCanvas> canvas;
};
