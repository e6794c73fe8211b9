// The painter that draws: gathers quads in drawing order and hands them to the driver in as few calls as
// possible. Pictures of one page, both blend modes and plain colours share a call; so does what lies wholly
// inside its clip.
#pragma once

#include <vector>

#include "engine/draw/Changes.h"
#include "engine/draw/Hidden.h"
#include "engine/draw/Painter.h"
#include "engine/platform/Graphics.h"

namespace engine {

class Batch final : public Painter {
public:
    // Between the two everything is gathered; end() draws it over what the target shows.
    void begin(unsigned target, Size size);
    void end();
    int drawCalls() const { return calls; }  // of the last picture
    int quads() const { return drawnQuads; }

    void picture(const Texture& texture, const Rect& pixels, const Rect& where, const Affine& toWorld,
                 Color4B looks, Blend blend, Shader* shader) override;
    void triangles(const Texture& texture, std::span<const Corner> corners, const Affine& toWorld,
                   Blend blend) override;
    void fill(const Rect& where, const Affine& toWorld, Color4B color, Blend blend) override;
    void pushClip(const Rect& world) override;
    void popClip() override;
    bool sees(const Rect& world) const override;

    // A rectangle of a card's texture, its corners counted 0 to 1; the tint is premultiplied.
    void quad(unsigned texture, Rect source, Rect where, const Affine& toWorld, Color4B tint,
              unsigned program = 0);

private:
    enum class Sight { none, part, whole };
    struct Box {
        float left, low, right, high;
    };
    Sight sight(const Box& box) const;
    void hideBehind(const Rect& solid, std::size_t before);  // in world points
    // Room for one more quad, in the present run or a new one.
    Graphics::Vertex* add(unsigned texture, unsigned program, bool cut, Graphics::Tinting tinting);

    unsigned target = 0;
    Size size;
    Box clip{};
    std::vector<Box> outerClips;
    std::vector<Graphics::Vertex> vertices;
    std::size_t used = 0;
    std::vector<Graphics::Run> runs;
    std::vector<Rect> bands;   // of the picture that is being drawn
    Hidden hidden, unchanged;  // behind something solid; as the window shows it already
    Changes changes;           // in the window
    int calls = 0, drawnQuads = 0;
};

}  // namespace engine
