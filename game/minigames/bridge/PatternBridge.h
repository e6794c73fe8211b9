// The gap with its banks, water and bridge slots. Functions take world points.
#pragma once

#include "game/minigames/bridge/PatternBrick.h"

class PatternBridge : public Node {
public:
    static PatternBridge* create(const BridgeCrossGameLevel& level) { return make<PatternBridge>(level); }
    bool init(const BridgeCrossGameLevel& level);

    // Fills the empty slot under or near the brick. False when there is no suitable one.
    bool checkProperbrick(Vec2 world, BrickKind kind);
    void showWhitePattern(BrickKind kind, Vec2 world);  // highlights the slot that the brick would fill
    void hideWhitePattern();

    bool checkPatternIsComplete() const;
    bool isDeckComplete() const;  // whether the long bridge has all its planks; the dragon then gets halfway
    void showAnimation();         // lets the bridge collapse

private:
    void loadLandscape(const BridgeCrossGameLevel& level);
    PatternBrick* slotAt(Vec2 world, BrickKind kind) const;

    std::vector<WeakPtr<PatternBrick>> slots, requiredSlots;
};
