// The five levels of the bridge game: banks, slots and the available bricks. Positions are in design points,
// relative to the middle of the deck.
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
// Returns the kind of brick that fits a slot of this kind.
BrickKind fitClassOf(BrickKind kind);

struct BridgeCrossGameLevel {
    static constexpr int count = 5;
    static constexpr float unit = 104;                       // the length of a plank
    static const BridgeCrossGameLevel& numbered(int index);  // `index` starts at 0

    enum class Role { required, decoy, fixed };  // `decoy`: may stay empty; `fixed`: already filled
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

    float bankDistance = 0;      // distance of each bank from the deck's middle
    std::vector<Vec2> piers;     // positions of their tops
    std::vector<Slot> slots;     // if two slots are under a brick, the first is used
    std::vector<Stock> btnInfo;  // the bricks in the tray
    bool hasGrid = false;
};
