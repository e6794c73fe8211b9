// The game's particle effects, one class each: ParticleStarExplosion::create(). The node's position is the
// emitter's. Sized for a 640 x 960 window; removed automatically when finished.
#pragma once

#include <optional>

#include "engine/scene/Particles.h"
#include "game/EngineNames.h"

enum class ParticlePreset { starExplosion, starExplosionFireWork, fallingStars, bubblesFire };

template <ParticlePreset preset>
struct PresetParticles {
    static Particles* create() { return createWithTotalParticles(250); }
    // `seconds`: how long particles are emitted, if different from the preset.
    static Particles* createWithTotalParticles(int count, std::optional<float> seconds = {});
};

using ParticleStarExplosion = PresetParticles<ParticlePreset::starExplosion>;
using ParticleStarExplosionFireWork = PresetParticles<ParticlePreset::starExplosionFireWork>;
using ParticleFallingStars = PresetParticles<ParticlePreset::fallingStars>;  // emits until stopped
using ParticleBubblesFire = PresetParticles<ParticlePreset::bubblesFire>;    // emits until stopped
