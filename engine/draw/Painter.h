// The drawing interface that Node::draw receives: takes pictures and shapes in the node's own points.
#pragma once

#include <span>

#include "engine/core/Geometry.h"

namespace engine {

class Shader;
class Texture;

enum class Blend : std::uint8_t { normal, additive };

struct Corner {
    Vec2 place;  // before the transform `toWorld`
    Vec2 pixel;  // in the picture, from its top left
    Color4B color;
};

class Painter {
public:
    virtual ~Painter() = default;
    // Draws a rectangle of the picture into `where`.
    virtual void picture(const Texture& texture, const Rect& pixels, const Rect& where, const Affine& toWorld,
                         Color4B tint, Blend blend = Blend::normal, Shader* shader = nullptr) = 0;
    // Free shapes: every three corners form a triangle.
    virtual void triangles(const Texture& texture, std::span<const Corner> corners, const Affine& toWorld,
                           Blend blend = Blend::normal) = 0;
    virtual void fill(const Rect& where, const Affine& toWorld, Color4B color,
                      Blend blend = Blend::normal) = 0;
    // In world points. Nested clips intersect.
    virtual void pushClip(const Rect& world) = 0;
    virtual void popClip() = 0;
    // False when the area is certainly off screen, so that drawing can be skipped.
    virtual bool sees(const Rect& world) const = 0;
};

}  // namespace engine
