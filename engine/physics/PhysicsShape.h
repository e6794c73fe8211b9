// The outline and material of a body. Coordinates are relative to the node's centre, in the node's points.
#pragma once

#include <utility>
#include <vector>

#include "engine/core/Geometry.h"

namespace engine {

struct PhysicsMaterial {
    float density = 0.1f;  // mass per square point
    float restitution = 0.5f, friction = 0.5f;
};

struct PhysicsShape {
    std::vector<Vec2> corners;  // the corners of a convex polygon, in either winding; empty for a circle
    Vec2 center;                // the centre of a circle; unused for a polygon
    float radius = 0;

    static PhysicsShape circle(float radius, Vec2 center = {}) { return {{}, center, radius}; }
    static PhysicsShape polygon(std::vector<Vec2> corners) { return {std::move(corners), {}, 0}; }
    static PhysicsShape box(Size size, Vec2 center = {}) {
        const auto [x, y] = size.middle();
        return polygon(
            {center + Vec2{-x, -y}, center + Vec2{x, -y}, center + Vec2{x, y}, center + Vec2{-x, y}});
    }
};

}  // namespace engine
