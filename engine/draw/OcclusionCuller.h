// Occlusion culling: removes quads that lie behind opaque rectangles drawn later, and the covered parts of
// large quads that aren't rotated, so that fewer hidden pixels are painted.
#pragma once

#include <cstddef>
#include <vector>

#include "engine/platform/Graphics.h"

namespace engine {

class OcclusionCuller {
public:
    void begin(Size targetSize);
    // Adds an opaque rectangle, in points of the target, that hides the quads with numbers below `before`.
    void add(const Rect& solid, std::size_t before);
    // Returns the visible quads and updates the runs to match.
    const std::vector<Graphics::Vertex>& cull(const std::vector<Graphics::Vertex>& quads,
                                              std::vector<Graphics::Run>& runs);

private:
    struct Box {
        float left, low, right, high;
        bool operator==(const Box&) const = default;
    };
    struct Cover {
        Box box;
        std::size_t before;  // covers the quads with smaller numbers
    };
    void collectVisible(const Graphics::Vertex* quad, std::size_t nextCover);
    void cropAndCollect(const Graphics::Vertex* quad, const Box& part, std::size_t nextCover);

    Size size;
    std::vector<Cover> covers;  // in drawing order
    std::vector<Graphics::Vertex> shown;
};

}  // namespace engine
