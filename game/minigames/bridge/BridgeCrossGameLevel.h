// The five gaps of the bridge game: their banks and slots, and the bricks that the player gets for them. Places are points
// of the design, from the middle of the deck.
#pragma once

#include <vector>

#include "engine/core/Geometry.h"
#include "game/EngineNames.h"

// The player gets planks, hooked planks and loose supports; the others are slots with a hook on one side.
enum class BrickKind {
    plank,
    hookedPlank,
    leftPlank,
    rightPlank,
    leftSupport,
    rightSupport,
    looseLeftSupport,
    looseRightSupport
};
// The brick that fits a slot of this kind.
BrickKind fitClassOf(BrickKind kind);

struct BridgeCrossGameLevel {
    static constexpr int count = 5;
    static constexpr float unit = 104;                     // the length of a plank
    static const BridgeCrossGameLevel& numbered(int row);  // from 0

    enum class Role { required, decoy, fixed };
    enum class Hook { shown, hidden, turned };
    struct Slot {
        BrickKind kind;
        Vec2 place;
        int z = 1;
        Role role = Role::required;
        Hook leftHook = Hook::shown, rightHook = Hook::shown;
    };
    struct Stock {
        BrickKind kind;
        int amount;
    };

    float bankDistance = 0;   // from the middle
    std::vector<Vec2> piers;  // their tops
    std::vector<Slot> slots;  // of two under a brick the first counts
    std::vector<Stock> btnInfo;
    bool hasGrid = false;
};
