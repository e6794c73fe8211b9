#include "engine/draw/Batch.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/Atlas.h"
#include "engine/draw/Shader.h"
#include "engine/draw/Texture.h"

namespace engine {

namespace {

// Returns the factor by which a transform scales areas.
float areaScaleOf(const Affine& t) {
    return std::abs(t.a * t.d - t.b * t.c);
}
// If a picture's area is scaled below this factor, the texture's half-size copy (mipmap) is drawn, because
// sampling the full size would skip pixels.
constexpr float maxReducedAreaScale = 0.5f;
// Larger pictures are uploaded only once they are visible, and drawn without their transparent parts. Larger
// fills get a separate draw call without texture. In square points; for the upload, in pixels.
constexpr float minLargeArea = 6000;

// Additive colours get alpha 0, so that one premultiplied blend function serves both modes.
Color4B premultiplied(Color4B color, Blend blend) {
    if (color.a != 255) color = color * Color4B{color.a, color.a, color.a};
    if (blend == Blend::additive) color.a = 0;
    return color;
}

Graphics::Tinting tintingOf(Color4B tint) {
    return tint == Color4B() ? Graphics::Tinting::none : Graphics::Tinting::even;
}

}  // namespace

void Batch::begin(unsigned intoTarget, Size targetSize) {
    target = intoTarget;
    size = targetSize;
    clip = {0, 0, size.width, size.height};
    outerClips.clear();
    runs.clear();
    used = 0;
    hidden.begin(size);
}

void Batch::end() {
    const std::vector<Graphics::Vertex>& shown = hidden.cull(vertices, runs);
    calls = static_cast<int>(runs.size());
    drawnQuads = static_cast<int>(shown.size() / 4);
    if (target != 0 || !changes.find(size, shown, runs)) return Graphics::draw(target, size, shown, runs);
    unchanged.begin(size);
    for (const Rect& part : changes.unchanged()) unchanged.add(part, shown.size() / 4);
    const std::span<const Graphics::Vertex> changed = unchanged.cull(shown, runs);
    Graphics::paintChanges(size, changes.changed(), changed, runs);
}

void Batch::picture(const Texture& texture, const Rect& pixels, const Rect& where, const Affine& toWorld,
                    Color4B tint, Blend blend, Shader* shader) {
    if (tint.a == 0 || texture.missing()) return;
    if (pixels.width * pixels.height > minLargeArea && !sees(toWorld.apply(where))) return;
    const Texture::Place& place = texture.place();
    if (!place.texture) return;
    const bool isUpright = toWorld.b == 0 && toWorld.c == 0;
    const float perX = where.width / pixels.width, perY = where.height / pixels.height;
    const auto placeOf = [&](const Rect& part) {
        return Rect{where.x + (part.x - pixels.x) * perX, where.y + (pixels.top() - part.top()) * perY,
                    part.width * perX, part.height * perY};
    };
    const float area = areaScaleOf(toWorld) * std::abs(where.width * where.height);
    const bool isLarge = isUpright && area > minLargeArea && !shader && texture.coverage().isKnown();
    if (isLarge && blend == Blend::normal && tint.a == 255)
        hideBehind(toWorld.apply(placeOf(texture.coverage().findSolid(pixels))), used / 4);
    const Color4B color = premultiplied(tint, blend);
    const unsigned program = shader ? shader->program() : 0;
    const auto draw = [&](const Rect& part, const Rect& destination) {
        quad(place.texture,
             {place.corner.x + part.x * place.pixel.x, place.corner.y + part.y * place.pixel.y,
              part.width * place.pixel.x, part.height * place.pixel.y},
             destination, toWorld, color, program);
    };
    if (isLarge) {
        texture.coverage().findShown(pixels, bands);
        for (const Rect& band : bands) draw(band, placeOf(band));
    } else {
        draw(pixels, where);
    }
    if (!runs.empty() && area < maxReducedAreaScale * pixels.width * pixels.height)
        runs.back().reduced = true;
}

void Batch::hideBehind(const Rect& solid, std::size_t before) {
    hidden.add(solid.clippedTo({clip.left, clip.low, clip.right - clip.left, clip.high - clip.low}), before);
}

void Batch::fill(const Rect& where, const Affine& toWorld, Color4B color, Blend blend) {
    if (color.a == 0) return;
    if (color.a == 255 && blend == Blend::normal && toWorld.b == 0 && toWorld.c == 0)
        hideBehind(toWorld.apply(where), used / 4);
    unsigned page = 0;  // large fills use no texture
    if (areaScaleOf(toWorld) * std::abs(where.width * where.height) <= minLargeArea)
        page = !runs.empty() && Atlas::isPage(runs.back().texture) ? runs.back().texture : Atlas::anyPage();
    quad(page, {Atlas::whitePlace.x, Atlas::whitePlace.y, 0, 0}, where, toWorld, premultiplied(color, blend));
}

void Batch::quad(unsigned texture, Rect source, Rect where, const Affine& toWorld, Color4B tint,
                 unsigned program) {
    const Affine& t = toWorld;
    if (t.b == 0 && t.c == 0) {
        // Clips axis-aligned quads here, because clipping by the driver needs a separate draw call.
        float left = t.a * where.x + t.tx, right = t.a * where.right() + t.tx;
        float low = t.d * where.y + t.ty, high = t.d * where.top() + t.ty;
        float sourceLeft = source.x, sourceRight = source.right();
        float sourceLow = source.top(), sourceHigh = source.y;
        if (left > right) std::swap(left, right), std::swap(sourceLeft, sourceRight);
        if (low > high) std::swap(low, high), std::swap(sourceLow, sourceHigh);
        if (!(left < clip.right && right > clip.left && low < clip.high && high > clip.low)) return;
        if (!outerClips.empty() && visibilityOf({left, low, right, high}) != Visibility::whole) {
            const float perX = (sourceRight - sourceLeft) / (right - left);
            const float perY = (sourceHigh - sourceLow) / (high - low);
            if (left < clip.left) sourceLeft += (clip.left - left) * perX, left = clip.left;
            if (right > clip.right) sourceRight -= (right - clip.right) * perX, right = clip.right;
            if (low < clip.low) sourceLow += (clip.low - low) * perY, low = clip.low;
            if (high > clip.high) sourceHigh -= (high - clip.high) * perY, high = clip.high;
        }
        Graphics::Vertex* corner = add(texture, program, false, tintingOf(tint));
        corner[0] = {{left, low}, {sourceLeft, sourceLow}, tint};
        corner[1] = {{right, low}, {sourceRight, sourceLow}, tint};
        corner[2] = {{left, high}, {sourceLeft, sourceHigh}, tint};
        corner[3] = {{right, high}, {sourceRight, sourceHigh}, tint};
        return;
    }

    const Vec2 origin = t.apply(Vec2{where.x, where.y});
    const Vec2 across{t.a * where.width, t.b * where.width}, up{t.c * where.height, t.d * where.height};
    const Box box{origin.x + std::min(across.x, 0.f) + std::min(up.x, 0.f),
                  origin.y + std::min(across.y, 0.f) + std::min(up.y, 0.f),
                  origin.x + std::max(across.x, 0.f) + std::max(up.x, 0.f),
                  origin.y + std::max(across.y, 0.f) + std::max(up.y, 0.f)};
    const Visibility seen = visibilityOf(box);
    if (seen == Visibility::none) return;
    Graphics::Vertex* corner = add(texture, program, seen == Visibility::part, tintingOf(tint));
    corner[0] = {origin, {source.x, source.top()}, tint};
    corner[1] = {origin + across, {source.right(), source.top()}, tint};
    corner[2] = {origin + up, {source.x, source.y}, tint};
    corner[3] = {origin + across + up, {source.right(), source.y}, tint};
}

void Batch::triangles(const Texture& texture, std::span<const Corner> corners, const Affine& toWorld,
                      Blend blend) {
    if (texture.missing()) return;
    const Texture::Place& place = texture.place();
    if (!place.texture) return;
    for (std::size_t first = 0; first + 3 <= corners.size(); first += 3) {
        Graphics::Vertex made[3];
        for (int i = 0; i < 3; ++i) {
            const Corner& corner = corners[first + static_cast<std::size_t>(i)];
            made[i] = {toWorld.apply(corner.place),
                       {place.corner.x + corner.pixel.x * place.pixel.x,
                        place.corner.y + corner.pixel.y * place.pixel.y},
                       premultiplied(corner.color, blend)};
        }
        const auto [left, right] = std::minmax({made[0].place.x, made[1].place.x, made[2].place.x});
        const auto [low, high] = std::minmax({made[0].place.y, made[1].place.y, made[2].place.y});
        const Visibility seen = visibilityOf({left, low, right, high});
        if (seen == Visibility::none) continue;
        const bool isEven = made[0].tint == made[1].tint && made[1].tint == made[2].tint;
        Graphics::Vertex* corner = add(place.texture, 0, seen == Visibility::part,
                                       isEven ? tintingOf(made[0].tint) : Graphics::Tinting::gradual);
        std::copy(made, made + 3, corner);
        corner[3] = made[2];  // makes the quad's second triangle empty
        if (areaScaleOf(toWorld) < maxReducedAreaScale) runs.back().reduced = true;
    }
}

Graphics::Vertex* Batch::add(unsigned texture, unsigned program, bool cut, Graphics::Tinting tinting) {
    // Uses the scissor only for clips set by pushClip; the driver always clips at the target's edge.
    cut = cut && !outerClips.empty();
    const auto pixel = [](float points) { return static_cast<int>(points); };
    const Graphics::PixelArea pixels =
        cut ? Graphics::PixelArea{pixel(clip.left), pixel(clip.low), pixel(clip.right - clip.left),
                                  pixel(clip.high - clip.low)}
            : Graphics::PixelArea{};
    if (runs.empty() || runs.back().texture != texture || runs.back().program != program ||
        runs.back().clipped != cut || runs.back().clip != pixels)
        runs.push_back({texture, program, static_cast<std::uint32_t>(used / 4), 0, cut, pixels});
    ++runs.back().quads;
    runs.back().tinting = std::max(runs.back().tinting, texture ? tinting : Graphics::Tinting::tintOnly);
    if (used + 4 > vertices.size()) vertices.resize(std::max<std::size_t>(4096, vertices.size() * 2));
    used += 4;
    return &vertices[used - 4];
}

Batch::Visibility Batch::visibilityOf(const Box& box) const {
    if (!(box.left < clip.right && box.right > clip.left && box.low < clip.high && box.high > clip.low))
        return Visibility::none;
    const bool whole =
        box.left >= clip.left && box.right <= clip.right && box.low >= clip.low && box.high <= clip.high;
    return whole ? Visibility::whole : Visibility::part;
}

void Batch::pushClip(const Rect& world) {
    outerClips.push_back(clip);
    // Rounded to whole pixels, so that clipping here and by the driver's scissor agree.
    clip = {std::max(clip.left, std::round(world.x)), std::max(clip.low, std::round(world.y)),
            std::min(clip.right, std::round(world.right())), std::min(clip.high, std::round(world.top()))};
    clip.right = std::max(clip.left, clip.right);
    clip.high = std::max(clip.low, clip.high);
}

void Batch::popClip() {
    clip = outerClips.back();
    outerClips.pop_back();
}

bool Batch::sees(const Rect& world) const {
    return visibilityOf({world.x, world.y, world.right(), world.top()}) != Visibility::none;
}

}  // namespace engine
