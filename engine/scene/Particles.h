// A particle emitter with gravity. ParticleLook describes an effect; the node is the emitter.
#pragma once

#include <string>

#include "engine/draw/Texture.h"
#include "engine/scene/Node.h"

namespace engine {

struct Spread {  // a value and its plus-or-minus range
    float value = 0, range = 0;
};

struct ParticleLook {
    std::string picture;
    int count = 250;      // limit for the particles that exist at once
    float duration = -1;  // seconds of emission, -1 until stopped
    float rate = 0;       // particles per second; 0 = count / duration, or count / life without a duration
    Vec2 gravity;
    Spread speed, angle;  // angle in degrees, anticlockwise from the right
    // Accelerations: anticlockwise around the emitter, and away from it.
    Spread tangential, radial;
    Vec2 place, placeRange;                  // where particles start, relative to the emitter
    Spread life, startSize, endSize{-1, 0};  // end size -1: same as the start size
    // Red, green, blue and alpha from 0 to 1, clamped after the range is added.
    float startColor[4] = {1, 1, 1, 1}, startColorRange[4] = {0, 0, 0, 0};
    float endColor[4] = {1, 1, 1, 1}, endColorRange[4] = {0, 0, 0, 0};
    bool additive = true;
};

class Particles : public Node {
public:
    Particles();
    static Particles* create(const ParticleLook& look);
    bool init(const ParticleLook& look);
    void stop();  // stops emitting; the node removes itself after its last particle
    void update(float seconds) override;
    void draw(Painter& painter, const Affine& toWorld, Color4B tint) override;

protected:
    ~Particles() override;

private:
    struct Particle;
    Particle createParticle() const;
    ParticleLook look;
    std::vector<Particle> alive;
    RefPtr<Texture> texture;
    float age = 0, unemitted = 0;
    bool stopped = false;
};

}  // namespace engine
