// What solid rectangles hide of all that was gathered before them. Quads behind one are left out, and large upright ones are
// cut, so that no pixel is painted only to be covered.
#pragma once

#include <cstddef>
#include <vector>

#include "engine/platform/Graphics.h"

namespace engine {

class Hidden {
public:
    void begin(Size targetSize);
    // In points of the target. It hides what comes before the quad of that number.
    void add(const Rect& solid, std::size_t before);
    // Gives the quads that are left; the runs then speak of those.
    const std::vector<Graphics::Vertex>& leaveOut(const std::vector<Graphics::Vertex>& quads,
                                                  std::vector<Graphics::Run>& runs);

private:
    struct Box {
        float left, low, right, high;
        bool operator==(const Box&) const = default;
    };
    struct Cover {
        Box box;
        std::size_t before;
    };
    void show(const Graphics::Vertex* quad, std::size_t cover);
    void showPart(const Graphics::Vertex* quad, const Box& part, std::size_t cover);

    Size size;
    std::vector<Cover> covers;  // in the order of drawing
    std::vector<Graphics::Vertex> shown;
};

}  // namespace engine
