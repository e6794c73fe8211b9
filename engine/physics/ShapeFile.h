// The outlines of named bodies, from a property list:
//
//     bodies -> name -> {tag, density, restitution, friction,
//                        shapes: [{polygon: "{x,y},{x,y},..."} or {circle: "{x,y}", radius}]}
//
// Coordinates are in pixels, relative to the picture's centre, y up. Polygons have 3 to 8 corners. Invalid
// shapes are skipped.
#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/core/Value.h"
#include "engine/physics/PhysicsShape.h"

namespace engine {

struct BodyOutline {
    std::vector<PhysicsShape> shapes;
    PhysicsMaterial material;
    int tag = 0;
};

class ShapeFile {
public:
    // Both replace bodies that have the same name.
    void load(std::string_view path);
    void add(const Value& list);
    const BodyOutline* find(std::string_view name) const;  // null when there is no such body

private:
    std::map<std::string, BodyOutline, std::less<>> bodies;
};

}  // namespace engine
