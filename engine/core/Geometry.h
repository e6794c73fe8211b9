// Positions, sizes, rectangles, colours, affine transforms and interpolation. Lengths are in points, the y
// axis goes up, and angles are in degrees, clockwise.
#pragma once

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <numbers>

namespace engine {

// Linear interpolation, exact at both ends; `part` may lie outside 0 to 1.
template <class Value>
Value between(Value from, Value to, float part) {
    return from * (1 - part) + to * part;
}

struct Vec2 {
    float x = 0, y = 0;

    friend Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
    friend Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
    friend Vec2 operator*(Vec2 a, float f) { return {a.x * f, a.y * f}; }
    friend Vec2 operator/(Vec2 a, float f) { return {a.x / f, a.y / f}; }
    Vec2 operator-() const { return {-x, -y}; }
    Vec2& operator+=(Vec2 b) { return *this = *this + b; }
    Vec2& operator-=(Vec2 b) { return *this = *this - b; }
    bool operator==(const Vec2&) const = default;
    float length() const { return std::sqrt(x * x + y * y); }
    float distance(Vec2 b) const { return (*this - b).length(); }
};

struct Size {
    float width = 0, height = 0;

    friend Size operator*(Size s, float f) { return {s.width * f, s.height * f}; }
    bool operator==(const Size&) const = default;
    Vec2 middle() const { return {width / 2, height / 2}; }
};

struct Rect {
    float x = 0, y = 0, width = 0, height = 0;

    static Rect of(Size size) { return {0, 0, size.width, size.height}; }
    bool operator==(const Rect&) const = default;
    float right() const { return x + width; }
    float top() const { return y + height; }
    Vec2 origin() const { return {x, y}; }
    Size size() const { return {width, height}; }
    Vec2 middle() const { return {x + width / 2, y + height / 2}; }
    // Edges count as inside.
    bool contains(Vec2 p) const { return p.x >= x && p.x <= right() && p.y >= y && p.y <= top(); }
    // Also true when only the edges touch.
    bool intersects(const Rect& o) const {
        return x <= o.right() && o.x <= right() && y <= o.top() && o.y <= top();
    }
    // The intersection; its width or height is 0 when there is none.
    Rect clippedTo(const Rect& o) const {
        const float left = std::max(x, o.x), low = std::max(y, o.y);
        return {left, low, std::max(0.f, std::min(right(), o.right()) - left),
                std::max(0.f, std::min(top(), o.top()) - low)};
    }
};

struct Color3B {
    std::uint8_t r = 255, g = 255, b = 255;
    bool operator==(const Color3B&) const = default;
};

struct Color4B {
    std::uint8_t r = 255, g = 255, b = 255, a = 255;
    constexpr Color4B() = default;
    constexpr Color4B(std::uint8_t red, std::uint8_t green, std::uint8_t blue, std::uint8_t alpha = 255)
        : r(red), g(green), b(blue), a(alpha) {}
    constexpr Color4B(Color3B c, std::uint8_t alpha = 255) : r(c.r), g(c.g), b(c.b), a(alpha) {}
    bool operator==(const Color4B&) const = default;
};

// Multiplies two colour channels, where 255 stands for 1.
constexpr std::uint8_t multiplied(unsigned a, unsigned b) {
    return static_cast<std::uint8_t>((a * b + 127) / 255);
}
constexpr Color4B operator*(Color4B a, Color4B b) {
    return {multiplied(a.r, b.r), multiplied(a.g, b.g), multiplied(a.b, b.b), multiplied(a.a, b.a)};
}

inline constexpr Color3B white{255, 255, 255};
inline constexpr Color3B black{0, 0, 0};
inline constexpr Color3B standardGrey{166, 166, 166};  // for pressed and disabled buttons

inline constexpr float radiansPerDegree = std::numbers::pi_v<float> / 180;

// x' = a x + c y + tx, y' = b x + d y + ty
struct Affine {
    float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    // Scales first, then rotates, then moves.
    static Affine placement(Vec2 place, float degrees, Vec2 scale) {
        if (degrees == 0) return {scale.x, 0, 0, scale.y, place.x, place.y};
        const float sine = std::sin(degrees * radiansPerDegree),
                    cosine = std::cos(degrees * radiansPerDegree);
        return {cosine * scale.x, -sine * scale.x, sine * scale.y, cosine * scale.y, place.x, place.y};
    }
    Vec2 apply(Vec2 p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
    // Applies the inner transform `i` first, then this one.
    Affine operator*(const Affine& i) const {
        return {a * i.a + c * i.b, b * i.a + d * i.b,        a * i.c + c * i.d,
                b * i.c + d * i.d, a * i.tx + c * i.ty + tx, b * i.tx + d * i.ty + ty};
    }
    // If there is no inverse (a node at scale 0), the result maps every point to the origin.
    Affine inverse() const {
        const float determinant = a * d - b * c;
        if (determinant == 0) return {0, 0, 0, 0, 0, 0};
        const float f = 1 / determinant;
        return {d * f, -b * f, -c * f, a * f, (c * ty - d * tx) * f, (b * tx - a * ty) * f};
    }
    // The axis-aligned bounding box of the transformed rectangle.
    Rect apply(const Rect& r) const {
        const Vec2 p[4] = {apply(Vec2{r.x, r.y}), apply(Vec2{r.right(), r.y}), apply(Vec2{r.x, r.top()}),
                           apply(Vec2{r.right(), r.top()})};
        const auto [left, right] = std::minmax({p[0].x, p[1].x, p[2].x, p[3].x});
        const auto [low, high] = std::minmax({p[0].y, p[1].y, p[2].y, p[3].y});
        return {left, low, right - left, high - low};
    }
};

}  // namespace engine
