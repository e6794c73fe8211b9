#include "engine/platform/AudioDevice.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <cmath>

#include "engine/core/Log.h"
#include "engine/platform/SdlStart.h"

namespace engine {
namespace {

constexpr int channelCount = 64;

int mixerVolume(float volume) {
    return static_cast<int>(std::lround(std::clamp(volume, 0.f, 1.f) * MIX_MAX_VOLUME));
}

}  // namespace

struct AudioDevice::Music {
    explicit Music(Mix_Music* opened) : file(opened) {}
    ~Music() { Mix_FreeMusic(file); }
    Music(const Music&) = delete;
    Music& operator=(const Music&) = delete;
    Mix_Music* file;
};

AudioClip::~AudioClip() {
    Mix_FreeChunk(chunk);
}
std::size_t AudioClip::size() const {
    return chunk->alen;
}

AudioDevice::AudioDevice() {
    const std::lock_guard lock(sdlStartMutex);
    // The buffer is small and delays sounds by only 25 ms, so that clicks feel immediate.
    open = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 && Mix_OpenAudio(44100, AUDIO_S16SYS, 2, 1024) == 0;
    if (open) {
        Mix_AllocateChannels(channelCount);
    } else {
        logLine("No sound device: {}", SDL_GetError());
    }
}

AudioDevice::~AudioDevice() {
    music.reset();
    if (open) {
        const std::lock_guard lock(sdlStartMutex);
        Mix_CloseAudio();
        Mix_Quit();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }
    SDL_TLSCleanup();  // SDL frees its thread-local data only for its own threads
}

std::unique_ptr<AudioClip> AudioDevice::decode(const std::string& path) {
    Mix_Chunk* chunk = open ? Mix_LoadWAV(path.c_str()) : nullptr;
    return chunk ? std::make_unique<AudioClip>(chunk) : nullptr;
}

int AudioDevice::play(const AudioClip& clip, bool loop) {
    return open ? Mix_PlayChannel(-1, clip.chunk, loop ? -1 : 0) : -1;
}

bool AudioDevice::isPlaying(int channel, const AudioClip& clip) const {
    return open && Mix_Playing(channel) && Mix_GetChunk(channel) == clip.chunk;
}

void AudioDevice::stop(int channel) {
    if (open) Mix_HaltChannel(channel);
}
void AudioDevice::pause(int channel) {
    if (open) Mix_Pause(channel);
}
void AudioDevice::resume(int channel) {
    if (open) Mix_Resume(channel);
}
void AudioDevice::setVolume(float volume) {
    if (open) Mix_Volume(allChannels, mixerVolume(volume));
}

bool AudioDevice::playMusic(const std::string& path, bool loop) {
    stopMusic();
    if (!open) return false;
    Mix_Music* file = Mix_LoadMUS(path.c_str());
    if (!file) return false;
    music = std::make_unique<Music>(file);
    return Mix_PlayMusic(file, loop ? -1 : 0) == 0;
}

void AudioDevice::stopMusic() {
    music.reset();
}
void AudioDevice::pauseMusic() {
    if (open) Mix_PauseMusic();
}
void AudioDevice::resumeMusic() {
    if (open) Mix_ResumeMusic();
}
void AudioDevice::setMusicVolume(float volume) {
    if (open) Mix_VolumeMusic(mixerVolume(volume));
}

}  // namespace engine
