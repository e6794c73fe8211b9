#include "engine/scene/Particles.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Random.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Textures.h"

namespace engine {

namespace {

float pick(Spread spread) {
    return spread.range == 0 ? spread.value
                             : spread.value + Random::real(-std::abs(spread.range), std::abs(spread.range));
}

}  // namespace

struct Particles::Particle {
    Vec2 place;     // relative to the emitter
    Vec2 velocity;  // points per second
    float radial, tangential;
    float size, growth;         // growth per second
    float color[4], change[4];  // change per second
    float secondsLeft;
};

Particles::Particles() = default;
Particles::~Particles() = default;

Particles* Particles::create(const ParticleLook& look) {
    return make<Particles>(look);
}

bool Particles::init(const ParticleLook& newLook) {
    look = newLook;
    texture = Textures::load(look.picture);
    alive.reserve(static_cast<std::size_t>(std::max(0, look.count)));
    scheduleUpdate();
    return true;
}

void Particles::stop() {
    stopped = true;
}

Particles::Particle Particles::createParticle() const {
    Particle p;
    const auto around = [](float middle, float range) { return pick({middle, range}); };
    p.place = {around(look.place.x, look.placeRange.x), around(look.place.y, look.placeRange.y)};
    p.secondsLeft = std::max(0.001f, pick(look.life));
    const float heading = pick(look.angle) * radiansPerDegree;
    p.velocity = Vec2{std::cos(heading), std::sin(heading)} * pick(look.speed);
    p.radial = pick(look.radial);
    p.tangential = pick(look.tangential);
    p.size = std::max(0.f, pick(look.startSize));
    const float endSize = look.endSize.value == -1 ? p.size : std::max(0.f, pick(look.endSize));
    p.growth = (endSize - p.size) / p.secondsLeft;
    for (int i = 0; i < 4; ++i) {
        p.color[i] = std::clamp(around(look.startColor[i], look.startColorRange[i]), 0.f, 1.f);
        const float end = std::clamp(around(look.endColor[i], look.endColorRange[i]), 0.f, 1.f);
        p.change[i] = (end - p.color[i]) / p.secondsLeft;
    }
    return p;
}

void Particles::update(float seconds) {
    for (Particle& p : alive) {
        const float distance = p.place.length();
        const Vec2 outward = distance > 0 ? p.place / distance : Vec2{};
        p.velocity +=
            (look.gravity + outward * p.radial + Vec2{-outward.y, outward.x} * p.tangential) * seconds;
        p.place += p.velocity * seconds;
        p.size = std::max(0.f, p.size + p.growth * seconds);
        for (int i = 0; i < 4; ++i) p.color[i] += p.change[i] * seconds;
        p.secondsLeft -= seconds;
    }
    std::erase_if(alive, [](const Particle& p) { return p.secondsLeft <= 0; });

    if (!stopped) {
        const float life = std::max(0.001f, look.life.value);
        const float rate = look.rate > 0
                               ? look.rate
                               : static_cast<float>(look.count) / (look.duration > 0 ? look.duration : life);
        const float emissionSeconds =
            look.duration < 0 ? seconds : std::clamp(look.duration - age, 0.f, seconds);
        unemitted += rate * emissionSeconds;
        for (; unemitted >= 1 && alive.size() < static_cast<std::size_t>(look.count); --unemitted)
            alive.push_back(createParticle());
        unemitted = std::min(unemitted, 1.f);  // particles that didn't fit aren't emitted later
        age += seconds;
        stopped = look.duration >= 0 && age >= look.duration;
    }
    if (stopped && alive.empty()) removeFromParent();
}

void Particles::draw(Painter& painter, const Affine& toWorld, Color4B tint) {
    const Rect whole = Rect::of(texture->size());
    const auto channel = [](float value) {
        return static_cast<std::uint8_t>(std::clamp(value, 0.f, 1.f) * 255 + 0.5f);
    };
    for (const Particle& p : alive) {
        const Color4B color{channel(p.color[0]), channel(p.color[1]), channel(p.color[2]),
                            channel(p.color[3])};
        painter.picture(*texture, whole, {p.place.x - p.size / 2, p.place.y - p.size / 2, p.size, p.size},
                        toWorld, color * tint, look.additive ? Blend::additive : Blend::normal);
    }
}

}  // namespace engine
