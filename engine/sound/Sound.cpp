#include "engine/sound/Sound.h"

#include <atomic>
#include <functional>
#include <memory>
#include <mutex>
#include <string>

#include "engine/core/Log.h"
#include "engine/core/Worker.h"
#include "engine/files/Files.h"
#include "engine/platform/AudioDevice.h"
#include "engine/sound/EffectPlayer.h"

namespace engine {
namespace {

struct Player {
    AudioDevice device;
    EffectPlayer effects{device};
};

// Exists from the first sound until Sound::end. The player is created and destroyed on the worker thread,
// because opening and closing the device is slow.
struct Session {
    ~Session() {
        worker.run([this] { player.reset(); });
    }
    std::unique_ptr<Player> player;
    Worker worker;  // last member, so that it finishes before the player is destroyed
};

struct SoundState {
    std::mutex mutex;
    std::unique_ptr<Session> session;
    std::atomic<float> musicVolume = 1;
    std::atomic<float> effectsVolume = 1;
    std::atomic<int> lastId = 0;
};

SoundState& state() {
    static SoundState instance;
    return instance;
}

// Called by all functions that play or load a sound. The others do nothing before the first sound and after
// the end.
void beginSession() {
    std::lock_guard lock(state().mutex);
    if (!state().session) state().session = std::make_unique<Session>();
}

void onWorker(std::function<void(Player&)> work) {
    std::lock_guard lock(state().mutex);
    Session* session = state().session.get();
    if (!session) return;
    session->worker.run([session, work = std::move(work)] {
        if (!session->player) {
            session->player = std::make_unique<Player>();
            session->player->device.setVolume(state().effectsVolume);
            session->player->device.setMusicVolume(state().musicVolume);
        }
        work(*session->player);
    });
}

// Returns the full path. Logs a missing file and returns an empty text.
std::string existingFile(std::string_view path) {
    if (Files::exists(path)) return Files::pathToRead(path);
    logMissing("sound", path);
    return {};
}

}  // namespace

void Sound::playMusic(std::string_view path, bool loop) {
    beginSession();
    onWorker([file = existingFile(path), loop](Player& player) {
        if (file.empty()) {
            player.device.stopMusic();
        } else if (!player.device.playMusic(file, loop) && player.device.isOpen()) {
            logMissing("music", file);
        }
    });
}

void Sound::stopMusic() {
    onWorker([](Player& player) { player.device.stopMusic(); });
}
void Sound::pauseMusic() {
    onWorker([](Player& player) { player.device.pauseMusic(); });
}
void Sound::resumeMusic() {
    onWorker([](Player& player) { player.device.resumeMusic(); });
}

int Sound::playEffect(std::string_view path, bool loop) {
    std::string file = existingFile(path);
    if (file.empty()) return 0;
    const int id = ++state().lastId;
    beginSession();
    onWorker([id, file = std::move(file), loop](Player& player) { player.effects.play(id, file, loop); });
    return id;
}

void Sound::stopEffect(int id) {
    onWorker([id](Player& player) { player.effects.stop(id); });
}
void Sound::pauseEffect(int id) {
    onWorker([id](Player& player) { player.effects.pause(id); });
}
void Sound::resumeEffect(int id) {
    onWorker([id](Player& player) { player.effects.resume(id); });
}
void Sound::pauseAllEffects() {
    onWorker([](Player& player) { player.device.pause(AudioDevice::allChannels); });
}
void Sound::resumeAllEffects() {
    onWorker([](Player& player) { player.device.resume(AudioDevice::allChannels); });
}

void Sound::preloadEffect(std::string_view path) {
    std::string file = existingFile(path);
    if (file.empty()) return;
    beginSession();
    onWorker([file = std::move(file)](Player& player) { player.effects.preload(file); });
}

void Sound::setMusicVolume(float volume) {
    state().musicVolume = volume;
    onWorker([volume](Player& player) { player.device.setMusicVolume(volume); });
}

void Sound::setEffectsVolume(float volume) {
    state().effectsVolume = volume;
    onWorker([volume](Player& player) { player.device.setVolume(volume); });
}

float Sound::musicVolume() {
    return state().musicVolume;
}
float Sound::effectsVolume() {
    return state().effectsVolume;
}

void Sound::end() {
    std::unique_ptr<Session> ending;  // destroyed after unlocking, because that waits for the worker
    {
        std::lock_guard lock(state().mutex);
        ending = std::move(state().session);
    }
}

}  // namespace engine
