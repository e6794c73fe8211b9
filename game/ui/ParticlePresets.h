// The game's particle effects, each a class by its name: ParticleStarExplosion::create(). The node is where they start;
// they are made for the points of a 640 x 960 window, and removed when they are over.
#pragma once

#include "engine/scene/Particles.h"
#include "game/EngineNames.h"

enum class ParticlePreset { starExplosion, starExplosionFireWork, fallingStars, bubblesFire };

template <ParticlePreset preset>
struct PresetParticles {
    static Particles* create() { return createWithTotalParticles(250); }
    static Particles* createWithTotalParticles(int count);
};

using ParticleStarExplosion = PresetParticles<ParticlePreset::starExplosion>;
using ParticleStarExplosionFireWork = PresetParticles<ParticlePreset::starExplosionFireWork>;
using ParticleFallingStars = PresetParticles<ParticlePreset::fallingStars>;  // until stopped
using ParticleBubblesFire = PresetParticles<ParticlePreset::bubblesFire>;    // until stopped
