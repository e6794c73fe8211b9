// The sound device: plays decoded clips on channels and one music file. Used by one thread at a time.
// Without a device all calls do nothing.
#pragma once

#include <cstddef>
#include <memory>
#include <string>

struct Mix_Chunk;

namespace engine {

// A decoded sound. Destroying it stops its playback.
class AudioClip {
public:
    explicit AudioClip(Mix_Chunk* decoded) : chunk(decoded) {}
    ~AudioClip();
    AudioClip(const AudioClip&) = delete;
    AudioClip& operator=(const AudioClip&) = delete;

    std::size_t size() const;  // in bytes

private:
    friend class AudioDevice;
    Mix_Chunk* chunk;
};

class AudioDevice {
public:
    AudioDevice();
    ~AudioDevice();  // destroy all clips before the device
    AudioDevice(const AudioDevice&) = delete;
    AudioDevice& operator=(const AudioDevice&) = delete;

    bool isOpen() const { return open; }

    std::unique_ptr<AudioClip> decode(const std::string& path);  // null for a missing or broken file

    static constexpr int allChannels = -1;       // for stop, pause and resume
    int play(const AudioClip& clip, bool loop);  // returns the channel, or -1 when none is free
    bool isPlaying(int channel, const AudioClip& clip) const;
    void stop(int channel);
    void pause(int channel);
    void resume(int channel);
    void setVolume(float volume);  // volume of all channels, 0 to 1

    // Returns false when the file is missing or broken.
    bool playMusic(const std::string& path, bool loop);
    void stopMusic();
    void pauseMusic();
    void resumeMusic();
    void setMusicVolume(float volume);

private:
    struct Music;
    bool open = false;
    std::unique_ptr<Music> music;
};

}  // namespace engine
