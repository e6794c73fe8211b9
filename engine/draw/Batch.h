// The painter for the GPU: batches quads in drawing order into as few draw calls as possible. Pictures of one
// atlas page share a call with small plain rectangles, in both blend modes. Large pictures, large plain
// rectangles, shaders, and rotated shapes cut by a clip need separate calls.
#pragma once

#include <vector>

#include "engine/draw/DirtyRectangles.h"
#include "engine/draw/OcclusionCuller.h"
#include "engine/draw/Painter.h"
#include "engine/platform/Graphics.h"

namespace engine {

class Batch final : public Painter {
public:
    // Quads are collected between begin() and end(), which draws them over the target's content.
    void begin(unsigned target, Size size);
    void end();
    // Counts for the last frame.
    int drawCalls() const { return calls; }
    int quads() const { return drawnQuads; }

    void picture(const Texture& texture, const Rect& pixels, const Rect& where, const Affine& toWorld,
                 Color4B tint, Blend blend, Shader* shader) override;
    void triangles(const Texture& texture, std::span<const Corner> corners, const Affine& toWorld,
                   Blend blend) override;
    void fill(const Rect& where, const Affine& toWorld, Color4B color, Blend blend) override;
    void pushClip(const Rect& world) override;
    void popClip() override;
    bool sees(const Rect& world) const override;

    // Draws a part of a texture. `source` is in texture coordinates from 0 to 1; `tint` is premultiplied.
    void quad(unsigned texture, Rect source, Rect where, const Affine& toWorld, Color4B tint,
              unsigned program = 0);

private:
    enum class Visibility { none, part, whole };
    struct Box {
        float left, low, right, high;
    };
    Visibility visibilityOf(const Box& box) const;
    // Hides the quads with numbers below `before` behind an opaque rectangle, given in world points.
    void hideBehind(const Rect& solid, std::size_t before);
    // Returns space for one more quad, in the current draw call or a new one. `cut`: the quad
    // is partly outside the clip, so the driver must clip it.
    Graphics::Vertex* add(unsigned texture, unsigned program, bool cut, Graphics::Tinting tinting);

    unsigned target = 0;
    Size size;
    Box clip{};
    std::vector<Box> outerClips;
    std::vector<Graphics::Vertex> vertices;
    std::size_t used = 0;  // number of vertices in use
    std::vector<Graphics::Run> runs;
    std::vector<Rect> bands;            // visible bands of the picture being drawn
    OcclusionCuller hidden, unchanged;  // remove the quads that are covered, or that the window already shows
    DirtyRectangles changes;
    int calls = 0, drawnQuads = 0;
};

}  // namespace engine
