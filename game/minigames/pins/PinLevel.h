// The five levels of the pin game in the tower, and their rules. Positions are in design points, relative to
// the tower's centre.
#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "engine/physics/PhysicsShape.h"
#include "game/EngineNames.h"

struct PinLevel {
    static constexpr int count = 5;
    static const PinLevel& numbered(int level);  // `level` starts at 1

    struct Pin {
        std::string_view picture;
        Vec2 scale, place;
        float rotation = 0;
        std::vector<Vec2> wedge;  // shape that blocks objects; empty: the pin's own shaft
        Vec2 way;                 // how far the pulled pin moves
        std::string_view sound;
        std::optional<size_t> blockedBy;  // index of the pin that must be pulled first
    };
    enum class Hazard { none, rocks, fire, stone };
    enum class Outcome { open, win, loss };
    using PinSet = unsigned;  // one bit per pin, the first is the lowest

    Outcome outcomeOf(PinSet pulled) const;

    std::string_view tower, hint;
    float hintRise = 0;
    Vec2 dragon, gold;
    std::vector<Pin> pins;
    std::vector<PinSet> wins, losses;  // sets of pulled pins that decide the game
    Hazard hazard = Hazard::none;
    std::vector<PhysicsShape> solids;  // in addition to floor and walls
    bool dragonFacesLeft = false, dragonFalls = false;
};
