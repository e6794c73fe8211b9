// A dragon that was won, on a stage of its own: before the view of its element, larger and in more light the more stars it
// has. For the reward reveal, which it covers.
#pragma once

#include "engine/scene/Particles.h"
#include "game/EngineNames.h"

class DBProductInfo;
class DesignCanvas;

class DragonReveal : public Node {
public:
    static constexpr float coverSeconds = 0.5f;  // then nothing behind it is seen any more
    static constexpr float seconds = 3;          // that the player has for looking at it

    // For the origin of a panel. `roomAbove`: what the panel needs below its upper edge, in points of the design.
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
