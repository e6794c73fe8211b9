#include "game/ui/ParticlePresets.h"

#include "game/Panels.h"
#include "game/app/Constants.h"

namespace {

const ParticleLook& lookOf(ParticlePreset preset) {
    // Indexed by ParticlePreset.
    static const ParticleLook looks[] = {
        {.picture = imagesParticlesPath + "par-star-five-head.png",
         .duration = 0.5f,
         .speed = {100},
         .angle = {0, 360},
         .tangential = {0, 500},
         .radial = {0, 500},
         .placeRange = {40, 20},
         .life = {0.5f, 0.1f},
         .startSize = {0, 20},
         .endSize = {30},
         .startColor = {1, 0.8f, 0, 1},
         .endColor = {0, 0, 0, 1},
         .endColorRange = {1, 1, 1, 0.5f}},
        {.picture = imagesParticlesPath + "par-star-four-head-small.png",
         .duration = 0.1f,
         .rate = 250,
         .gravity = {0, -400},
         .speed = {200, 40},
         .angle = {90, 360},
         .life = {1, 0.5f},
         .startSize = {50, 10},
         .startColor = {1, 0.8f, 0.2f, 1},
         .endColor = {0, 0, 0, 1}},
        {.picture = imagesParticlesPath + "par-star-four-head-small.png",
         .speed = {30, 5},
         .angle = {-90, 50},
         .placeRange = {155, 215},
         .life = {1.1f, 0.4f},
         .startSize = {23, 10},
         .endSize = {40},
         .startColor = {0.2f, 0.4f, 0.69f, 1},
         .startColorRange = {0, 0, 0.2f, 0.1f},
         .endColor = {0, 0, 0, 1}},
        {.picture = imagesParticlesPath + "par-circle-small.png",
         .gravity = {0, 600},
         .speed = {0, 5},
         .angle = {90, 50},
         .placeRange = {105, 25},
         .life = {1.1f, 0.4f},
         .startSize = {118, 10},
         .endSize = {40},
         .startColor = {0.2f, 0.4f, 0.69f, 1},
         .startColorRange = {0, 0, 0.2f, 0.1f},
         .endColor = {0, 0, 0, 1}},
    };
    return looks[static_cast<int>(preset)];
}

}  // namespace

template <ParticlePreset preset>
Particles* PresetParticles<preset>::createWithTotalParticles(int count, std::optional<float> seconds) {
    if (preset == ParticlePreset::starExplosion) updateUserInfo("P21ParticleStarExplosion");
    ParticleLook look = lookOf(preset);
    look.count = count;
    look.duration = seconds.value_or(look.duration);
    return Particles::create(look);
}

template struct PresetParticles<ParticlePreset::starExplosion>;
template struct PresetParticles<ParticlePreset::starExplosionFireWork>;
template struct PresetParticles<ParticlePreset::fallingStars>;
template struct PresetParticles<ParticlePreset::bubblesFire>;
