// The game's particle effects, each a class by its name: ParticleStarExplosion::create(). The node is where they start;
// they are made for the points of a 640 x 960 window, and removed when they are over.
#pragma once

#include <optional>

#include "engine/scene/Particles.h"
#include "game/EngineNames.h"

enum class ParticlePreset { starExplosion, starExplosionFireWork, fallingStars, bubblesFire };

template <ParticlePreset preset>
struct PresetParticles {
    static Particles* create() { return createWithTotalParticles(250); }
    // `seconds`: how long new ones keep coming, where that isn't the preset's own time.
    static Particles* createWithTotalParticles(int count, std::optional<float> seconds = {});
};

using ParticleStarExplosion = PresetParticles<ParticlePreset::starExplosion>;
using ParticleStarExplosionFireWork = PresetParticles<ParticlePreset::starExplosionFireWork>;
using ParticleFallingStars = PresetParticles<ParticlePreset::fallingStars>;  // until stopped
using ParticleBubblesFire = PresetParticles<ParticlePreset::bubblesFire>;    // until stopped
