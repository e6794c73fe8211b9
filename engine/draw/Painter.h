// The drawing interface that Node::draw receives: takes pictures and shapes in the node's own points.
#pragma once

#include <span>

#include "engine/core/Geometry.h"

namespace engine {

class Shader;
class Texture;

enum class Blend : std::uint8_t { normal, additive };

struct Corner {
    Vec2 place;  // in the node's points, before the transform `toWorld`
    Vec2 pixel;  // the picture's pixel at this corner, from the picture's top left
    Color4B color;
};

class Painter {
public:
    virtual ~Painter() = default;
    // Draws the rectangle `pixels` of the picture, measured from its top left, into `where`, in the node's
    // points.
    virtual void picture(const Texture& texture, const Rect& pixels, const Rect& where, const Affine& toWorld,
                         Color4B tint, Blend blend = Blend::normal, Shader* shader = nullptr) = 0;
    // Draws free shapes: every three corners form a triangle.
    virtual void triangles(const Texture& texture, std::span<const Corner> corners, const Affine& toWorld,
                           Blend blend = Blend::normal) = 0;
    virtual void fill(const Rect& where, const Affine& toWorld, Color4B color,
                      Blend blend = Blend::normal) = 0;
    // Clips all drawing until popClip() to a rectangle in world points. Nested clips intersect.
    virtual void pushClip(const Rect& world) = 0;
    virtual void popClip() = 0;
    // False when the area is certainly off screen or clipped away, so that drawing can be skipped.
    virtual bool sees(const Rect& world) const = 0;
};

}  // namespace engine
