#include "engine/scene/ProgressBar.h"

#include <array>
#include <cmath>
#include <numbers>

namespace engine {

ProgressBar::ProgressBar() {
    setAnchor(0.5f, 0.5f);
}

ProgressBar* ProgressBar::create(Sprite* picture) {
    return make<ProgressBar>(picture);
}

bool ProgressBar::init(Sprite* shownPicture) {
    setSprite(shownPicture);
    return true;
}

void ProgressBar::setSprite(Sprite* newPicture) {
    picture = newPicture;
    setSize(picture ? picture->size() : Size{});
}

void ProgressBar::setBar(Vec2 from, Vec2 rate) {
    radial = false;
    midpoint = from;
    changeRate = rate;
}

void ProgressBar::setRadial(bool reverse) {
    radial = true;
    reversed = reverse;
}

void ProgressBar::draw(Painter& painter, const Affine& toWorld, Color4B tint) {
    const float share = std::clamp(percent / 100, 0.f, 1.f);
    if (!picture || !picture->texture() || !(share > 0) || tint.a == 0) return;
    tint = tint * Color4B(picture->color(), picture->opacity());
    if (radial && share < 1)
        drawRadial(painter, toWorld, tint, share);
    else
        drawBar(painter, toWorld, tint, radial ? 1 : share);
}

void ProgressBar::drawBar(Painter& painter, const Affine& toWorld, Color4B tint, float share) const {
    const auto span = [share](float middle, float rate) {
        const float length = 1 - rate * (1 - share);
        return std::pair{std::max(0.f, middle * (1 - length)), length};
    };
    const auto [x, width] = span(midpoint.x, changeRate.x);
    const auto [y, height] = span(midpoint.y, changeRate.y);
    const Rect& whole = picture->textureRect();
    const float left = picture->isFlippedX() ? 1 - x - width : x;
    const Rect pixels{whole.x + left * whole.width, whole.y + (1 - y - height) * whole.height,
                      width * whole.width, height * whole.height};
    Rect where{x * size().width, y * size().height, width * size().width, height * size().height};
    if (picture->isFlippedX()) where = {where.right(), where.y, -where.width, where.height};
    painter.picture(*picture->texture(), pixels, where, toWorld, tint);
}

void ProgressBar::drawRadial(Painter& painter, const Affine& toWorld, Color4B tint, float share) const {
    // Draws a fan of triangles around the picture's centre. `rim` goes around its edge from the top centre;
    // `passedAt` is the share at which the progress reaches each point of it.
    constexpr float pi = std::numbers::pi_v<float>;
    constexpr std::array<Vec2, 6> rim{{{0.5f, 1}, {1, 1}, {1, 0}, {0, 0}, {0, 1}, {0.5f, 1}}};
    constexpr std::array<float, 6> passedAt{0, 0.125f, 0.375f, 0.625f, 0.875f, 1};
    const float turned = share * 2 * pi;
    const Vec2 way{std::sin(turned), std::cos(turned)};
    const Vec2 end = Vec2{0.5f, 0.5f} + way * (0.5f / std::max(std::abs(way.x), std::abs(way.y)));

    const Rect& pixels = picture->textureRect();
    const auto corner = [&](Vec2 at) {
        if (reversed) at.x = 1 - at.x;
        const float across = picture->isFlippedX() ? 1 - at.x : at.x;
        return Corner{{at.x * size().width, at.y * size().height},
                      {pixels.x + across * pixels.width, pixels.y + (1 - at.y) * pixels.height},
                      tint};
    };
    std::array<Corner, 15> corners;
    std::size_t count = 0;
    for (std::size_t i = 0; i + 1 < rim.size() && passedAt[i] < share; ++i) {
        corners[count++] = corner({0.5f, 0.5f});
        corners[count++] = corner(rim[i]);
        corners[count++] = corner(passedAt[i + 1] <= share ? rim[i + 1] : end);
    }
    painter.triangles(*picture->texture(), {corners.data(), count}, toWorld);
}

}  // namespace engine
