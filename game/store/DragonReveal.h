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

    // For the origin of a panel.
    static DragonReveal* create(const DBProductInfo& kind) { return make<DragonReveal>(kind); }
    bool init(const DBProductInfo& kind);

private:
    void loadDragon(int kind, int stars);
    void loadStars(int stars);
    void burstAfter(float seconds, Particles* (*create)(), Vec2 place);

    WeakPtr<DesignCanvas> canvas;
};
