// Plays sound effects by path and keeps the most recently used ones decoded, up to a memory limit. Used only
// on the sound worker; other code calls Sound.
#pragma once

#include <cstddef>
#include <list>
#include <memory>
#include <string>
#include <vector>

#include "engine/platform/AudioDevice.h"

namespace engine {

class EffectPlayer {
public:
    explicit EffectPlayer(AudioDevice& audioDevice, std::size_t cacheLimit = 8u << 20)
        : device(audioDevice), limit(cacheLimit) {}

    void preload(const std::string& path) { findOrDecode(path); }
    void play(int id, const std::string& path, bool loop);
    void stop(int id) { onChannelOf(id, &AudioDevice::stop); }
    void pause(int id) { onChannelOf(id, &AudioDevice::pause); }
    void resume(int id) { onChannelOf(id, &AudioDevice::resume); }

    bool isPlaying(int id);
    std::size_t cachedBytes() const { return bytes; }

private:
    struct Effect {
        std::string path;
        std::unique_ptr<AudioClip> clip;  // null when it can't be played
    };
    struct Playing {
        int id;
        int channel;
        const AudioClip* clip;
    };
    const AudioClip* findOrDecode(const std::string& path);
    void shrinkCache();
    bool isInUse(const AudioClip* clip);
    void forgetFinished();
    void onChannelOf(int id, void (AudioDevice::*action)(int channel));

    AudioDevice& device;
    std::size_t limit;          // for `bytes`
    std::size_t bytes = 0;      // size of all decoded effects
    std::list<Effect> effects;  // most recently used first
    std::vector<Playing> playing;
};

}  // namespace engine
