#include "game/campaign/ResultWeather.h"

#include <cmath>

#include "engine/app/Stage.h"
#include "engine/scene/ColorLayer.h"
#include "game/ui/Layout.h"

struct FallingLook {
    int count;
    Size piece;
    float seconds;  // duration of a fall
    float drift;    // how far a piece moves sideways during a fall
    float sway;     // how far it swings to each side
    float turns;    // number of rotations during a fall
    float flutter;  // number of flips during a fall
    float lean;     // the piece's angle in degrees
    std::vector<Color4B> colors;
};

namespace {

constexpr float pi = 3.14159265f;

// Indexed by kind.
const FallingLook& lookOf(ResultWeather::Kind kind) {
    static const FallingLook looks[] = {
        {46,
         {15, 9},
         5,
         0,
         26,
         2,
         5,
         0,
         {{255, 106, 92}, {255, 210, 62}, {111, 212, 90}, {255, 255, 255}, {255, 156, 192}, {170, 102, 242}}},
        {70, {2.5f, 36}, 0.9f, -170, 0, 0, 0, 14, {{212, 228, 255, 110}, {212, 228, 255, 70}}},
        {40, {6, 6}, 9, 90, 30, 1, 3, 45, {{235, 228, 240, 150}, {255, 170, 110, 170}}},
    };
    return looks[kind];
}

// Evenly distributed numbers from 0 to 1, without using the random numbers that the game depends on.
float spread(size_t index, float step) {
    const float value = static_cast<float>(index) * step;
    return value - std::floor(value);
}

}  // namespace

bool ResultWeather::init(Kind kind) {
    if (!Node::init()) return false;
    look = &lookOf(kind);
    for (int i = 0; i < look->count; ++i) {
        const Color4B color = look->colors[static_cast<size_t>(i) % look->colors.size()];
        pieces.emplace_back(add(ColorLayer::create(color, look->piece * deviceScale()), {}));
    }
    update(0);
    scheduleUpdate();
    return true;
}

void ResultWeather::update(float seconds) {
    age += seconds;
    const Size window = Stage::windowSize();
    const float edge = scaled(look->piece.height + look->sway);
    for (size_t i = 0; i < pieces.size(); ++i) {
        const float pace = 0.8f + 0.4f * spread(i, 0.37f);
        const float fall = age * pace / look->seconds + spread(i, 0.755f), fallen = fall - std::floor(fall);
        const float swing = 2 * pi * (fall + spread(i, 0.2f));
        const float x = (window.width + std::abs(scaled(look->drift))) * spread(i, 0.618f) -
                        std::max(0.f, scaled(look->drift)) + scaled(look->drift) * fallen +
                        scaled(look->sway) * std::sin(2 * swing);
        pieces[i]->setPosition(x, window.height + edge - fallen * (window.height + 2 * edge));
        pieces[i]->setRotation(look->lean + 360 * look->turns * fall);
        if (look->flutter != 0) pieces[i]->setScale(1, std::cos(look->flutter * swing));
    }
}
