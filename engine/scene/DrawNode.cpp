#include "engine/scene/DrawNode.h"

#include "engine/draw/Painter.h"
#include "engine/files/Image.h"

namespace engine {

namespace {

constexpr int discPixels = 32;
constexpr float discRadius = discPixels / 2.f;

// A white disc with soft edges. A line is drawn as the two halves of the disc, with the disc's middle column
// stretched between them.
Texture* sharedDisc() {
    static WeakPtr<Texture> shared;
    if (shared) return shared.get();
    auto image = std::make_shared<Image>(discPixels, discPixels);
    for (int y = 0; y < discPixels; ++y) {
        for (int x = 0; x < discPixels; ++x) {
            const float distance = Vec2{x + 0.5f, y + 0.5f}.distance({discRadius, discRadius});
            std::fill_n(image->pixel(x, y), 3, 255);
            image->pixel(x, y)[3] =
                static_cast<std::uint8_t>(255 * std::clamp(discRadius - distance, 0.f, 1.f));
        }
    }
    shared = Texture::fromImage(image);
    return shared.get();
}

}  // namespace

bool DrawNode::init() {
    disc = sharedDisc();
    return Node::init();
}

void DrawNode::drawSegment(Vec2 from, Vec2 to, float radius, Color4B color) {
    segments.push_back({from, to, radius, color});
}

void DrawNode::draw(Painter& painter, const Affine& toWorld, Color4B tint) {
    for (const auto& [from, to, radius, color] : segments) {
        const Vec2 way = to - from;
        const float length = way.length();
        const Affine along =
            toWorld * Affine::placement(from, -std::atan2(way.y, way.x) / radiansPerDegree, {1, 1});
        const auto piece = [&, half = radius, tinted = color * tint](float column, float columns, float x,
                                                                     float width) {
            painter.picture(*disc, {column, 0, columns, discPixels}, {x, -half, width, 2 * half}, along,
                            tinted);
        };
        piece(0, discRadius, -radius, radius);
        if (length > 0) piece(discRadius - 0.5f, 1, 0, length);
        piece(discRadius, discRadius, length, radius);
    }
}

}  // namespace engine
