#include "engine/sound/EffectPlayer.h"

#include <algorithm>

#include "engine/core/Log.h"

namespace engine {

void EffectPlayer::play(int id, const std::string& path, bool loop) {
    const AudioClip* clip = findOrDecode(path);
    forgetFinished();  // before playing, because the new effect may reuse the channel of a finished one
    const int channel = clip ? device.play(*clip, loop) : -1;
    if (channel >= 0) playing.push_back({id, channel, clip});
}

bool EffectPlayer::isPlaying(int id) {
    forgetFinished();
    return std::any_of(playing.begin(), playing.end(),
                       [&](const Playing& effect) { return effect.id == id; });
}

const AudioClip* EffectPlayer::findOrDecode(const std::string& path) {
    const auto known =
        std::find_if(effects.begin(), effects.end(), [&](const Effect& e) { return e.path == path; });
    if (known != effects.end()) {
        effects.splice(effects.begin(), effects, known);
        return effects.front().clip.get();
    }
    effects.push_front({path, device.decode(path)});
    const AudioClip* clip = effects.front().clip.get();
    if (clip) {
        bytes += clip->size();
        shrinkCache();
    } else if (device.isOpen()) {
        logMissing("sound", path);
    }
    return clip;
}

// Drops the least recently used clips, but never the newest or one that is playing.
void EffectPlayer::shrinkCache() {
    auto effect = effects.end();
    while (bytes > limit && --effect != effects.begin()) {
        if (!effect->clip || isInUse(effect->clip.get())) continue;
        bytes -= effect->clip->size();
        effect = effects.erase(effect);
    }
}

bool EffectPlayer::isInUse(const AudioClip* clip) {
    forgetFinished();
    return std::any_of(playing.begin(), playing.end(),
                       [&](const Playing& effect) { return effect.clip == clip; });
}

void EffectPlayer::forgetFinished() {
    std::erase_if(playing,
                  [&](const Playing& effect) { return !device.isPlaying(effect.channel, *effect.clip); });
}

void EffectPlayer::onChannelOf(int id, void (AudioDevice::*action)(int channel)) {
    forgetFinished();
    for (const Playing& effect : playing) {
        if (effect.id == id) (device.*action)(effect.channel);
    }
}

}  // namespace engine
