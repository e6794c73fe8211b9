#include "engine/draw/OcclusionCuller.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace engine {

namespace {

constexpr float minHiddenArea = 6000;  // in square points; hiding less costs more than drawing it
constexpr float rounding = 0.002f;     // tolerance in points; more would leave gaps in a resized window

bool isUpright(const Graphics::Vertex* quad) {
    return quad[0].place.y == quad[1].place.y && quad[2].place.y == quad[3].place.y &&
           quad[0].place.x == quad[2].place.x && quad[1].place.x == quad[3].place.x;
}

}  // namespace

void OcclusionCuller::begin(Size targetSize) {
    size = targetSize;
    covers.clear();
}

// Rounds the rectangle to whole points, so that no pixel belongs to both sides of a cut. A rectangle that
// touches an edge of the target also hides everything beyond that edge.
void OcclusionCuller::add(const Rect& solid, std::size_t before) {
    constexpr float far = std::numeric_limits<float>::infinity();
    Box box{std::ceil(solid.x - rounding), std::ceil(solid.y - rounding),
            std::floor(solid.right() + rounding), std::floor(solid.top() + rounding)};
    if (box.right <= box.left || (box.right - box.left) * (box.high - box.low) < minHiddenArea) return;
    if (box.left <= 0) box.left = -far;
    if (box.low <= 0) box.low = -far;
    if (box.right >= size.width) box.right = far;
    if (box.high >= size.height) box.high = far;
    covers.push_back({box, before});
}

const std::vector<Graphics::Vertex>& OcclusionCuller::cull(const std::vector<Graphics::Vertex>& quads,
                                                           std::vector<Graphics::Run>& runs) {
    shown.clear();
    std::size_t nextCover = 0;
    for (Graphics::Run& run : runs) {
        const std::size_t first = shown.size() / 4;
        for (std::size_t i = run.firstQuad; i < run.firstQuad + run.quads; ++i) {
            while (nextCover < covers.size() && covers[nextCover].before <= i) ++nextCover;
            collectVisible(&quads[i * 4], nextCover);
        }
        run.firstQuad = static_cast<std::uint32_t>(first);
        run.quads = static_cast<std::uint32_t>(shown.size() / 4 - first);
    }
    std::erase_if(runs, [](const Graphics::Run& run) { return run.quads == 0; });
    return shown;
}

// Adds the visible parts of the quad to `shown`. Ignores the covers before `nextCover`.
void OcclusionCuller::collectVisible(const Graphics::Vertex* quad, std::size_t nextCover) {
    const auto [left, right] =
        std::minmax({quad[0].place.x, quad[1].place.x, quad[2].place.x, quad[3].place.x});
    const auto [low, high] =
        std::minmax({quad[0].place.y, quad[1].place.y, quad[2].place.y, quad[3].place.y});
    const Box whole{left, low, right, high};
    for (; nextCover < covers.size(); ++nextCover) {
        const Box& box = covers[nextCover].box;
        const Box covered{std::max(left, box.left), std::max(low, box.low), std::min(right, box.right),
                          std::min(high, box.high)};
        if (covered.right <= covered.left || covered.high <= covered.low) continue;
        if (covered == whole) return;
        if ((covered.right - covered.left) * (covered.high - covered.low) < minHiddenArea || !isUpright(quad))
            continue;
        // The parts below and above the cover, over the whole width; then those left and right of it.
        cropAndCollect(quad, {left, low, right, covered.low}, nextCover + 1);
        cropAndCollect(quad, {left, covered.high, right, high}, nextCover + 1);
        cropAndCollect(quad, {left, covered.low, covered.left, covered.high}, nextCover + 1);
        cropAndCollect(quad, {covered.right, covered.low, right, covered.high}, nextCover + 1);
        return;
    }
    shown.insert(shown.end(), quad, quad + 4);
}

void OcclusionCuller::cropAndCollect(const Graphics::Vertex* quad, const Box& part, std::size_t nextCover) {
    if (part.right <= part.left || part.high <= part.low) return;
    const Vec2 origin = quad[0].place, extent = quad[3].place - origin;
    const Vec2 textureOrigin = quad[0].picture, textureExtent = quad[3].picture - textureOrigin;
    const auto corner = [&](float x, float y) {
        const Vec2 share{(x - origin.x) / extent.x, (y - origin.y) / extent.y};
        return Graphics::Vertex{
            {x, y},
            {textureOrigin.x + textureExtent.x * share.x, textureOrigin.y + textureExtent.y * share.y},
            quad[0].tint};
    };
    const Graphics::Vertex cut[] = {corner(part.left, part.low), corner(part.right, part.low),
                                    corner(part.left, part.high), corner(part.right, part.high)};
    collectVisible(cut, nextCover);
}

}  // namespace engine
