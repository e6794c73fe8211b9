// What nodes draw with: they get it in Node::draw and give it pictures and shapes in their own points.
#pragma once

#include <span>

#include "engine/core/Geometry.h"

namespace engine {

class Shader;
class Texture;

enum class Blend : std::uint8_t { normal, additive };

struct Corner {
    Vec2 place;  // in the space of the transform given with it
    Vec2 pixel;  // in the picture, from its top left
    Color4B color;
};

class Painter {
public:
    virtual ~Painter() = default;
    // A rectangle of the picture drawn over `where`.
    virtual void picture(const Texture& texture, const Rect& pixels, const Rect& where, const Affine& toWorld,
                         Color4B looks, Blend blend = Blend::normal, Shader* shader = nullptr) = 0;
    // Free shapes; three corners make a triangle.
    virtual void triangles(const Texture& texture, std::span<const Corner> corners, const Affine& toWorld,
                           Blend blend = Blend::normal) = 0;
    virtual void fill(const Rect& where, const Affine& toWorld, Color4B color,
                      Blend blend = Blend::normal) = 0;
    // Clips intersect with those outside them. In world points.
    virtual void pushClip(const Rect& world) = 0;
    virtual void popClip() = 0;
    // What is certainly not on screen may be skipped.
    virtual bool sees(const Rect& world) const = 0;
};

}  // namespace engine
