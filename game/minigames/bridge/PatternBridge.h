// The gap with its banks, its water and the slots of the bridge. Points given to it are those of the world.
#pragma once

#include "game/minigames/bridge/PatternBrick.h"

class PatternBridge : public Node {
public:
    static PatternBridge* create(const BridgeCrossGameLevel& level) { return make<PatternBridge>(level); }
    bool init(const BridgeCrossGameLevel& level);

    // Fills the slot under the brick, also one that is filled already. False when there is none that fits.
    bool checkProperbrick(Vec2 world, BrickKind kind);
    void showWhitePattern(BrickKind kind, Vec2 world);
    void hideWhitePattern();

    bool checkPatternIsComplete() const;
    bool isDeckComplete() const;  // of the long bridge, which then carries the dragon half the way
    void showAnimation();         // it collapses

private:
    void loadLandscape(const BridgeCrossGameLevel& level);
    PatternBrick* slotAt(Vec2 world, BrickKind kind) const;

    std::vector<WeakPtr<PatternBrick>> slots, requiredSlots;
};
