#include "engine/sound/Sound.h"

#include <chrono>
#include <ctime>
#include <thread>

#include "engine/sound/EffectPlayer.h"
#include "tests/engine-services/WithTemporaryFolder.h"

using namespace engine;

namespace {

// Returns the seconds of processor time that this thread has used, however busy the machine was.
double processorSeconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

}  // namespace

class SoundTest : public WithTemporaryFolder {
protected:
    SoundTest() { setenv("SDL_AUDIODRIVER", "dummy", 0); }

    // Writes a silent mono WAV file with 44100 samples per second.
    std::string makeSound(const char* name, double seconds) {
        const auto number = [](std::uint32_t value, int bytes) {
            std::string text;
            for (int i = 0; i < bytes; ++i) text += static_cast<char>(value >> (8 * i));
            return text;
        };
        const auto size = static_cast<std::uint32_t>(44100 * seconds) * 2;
        Files::write(name, "RIFF" + number(size + 36, 4) + "WAVEfmt " + number(16, 4) + number(1, 2) +
                               number(1, 2) + number(44100, 4) + number(88200, 4) + number(2, 2) +
                               number(16, 2) + "data" + number(size, 4) + std::string(size, '\0'));
        return folder + name;
    }
};

TEST_F(SoundTest, EffectsPlayStopAndLoop) {
    AudioDevice device;
    ASSERT_TRUE(device.isOpen());
    EffectPlayer effects(device);
    const std::string brief = makeSound("brief", 0.05);
    effects.play(1, brief, false);
    effects.play(2, brief, true);
    effects.play(3, brief, true);
    effects.pause(3);
    for (int i = 0; i < 500 && effects.isPlaying(1); ++i)
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    EXPECT_FALSE(effects.isPlaying(1));
    EXPECT_TRUE(effects.isPlaying(2));
    EXPECT_TRUE(effects.isPlaying(3)) << "a paused one goes on later";
    effects.stop(1);  // it has ended, and its channel may already play another effect
    effects.play(4, brief, true);
    effects.stop(1);
    EXPECT_TRUE(effects.isPlaying(4));
    effects.stop(2);
    EXPECT_FALSE(effects.isPlaying(2));
    effects.play(5, folder + "missing", true);
    EXPECT_FALSE(effects.isPlaying(5));
}

TEST_F(SoundTest, KeepsTheLatestEffectsWithinTheLimit) {
    AudioDevice device;
    const std::size_t bytesPerSecond = 44100 * 4;  // after decoding to stereo
    EffectPlayer effects(device, 2 * bytesPerSecond + bytesPerSecond / 2);
    effects.play(1, makeSound("heard", 1), true);
    effects.preload(makeSound("b", 1));
    effects.preload(makeSound("c", 1));
    effects.preload(makeSound("d", 1));
    EXPECT_NEAR(double(effects.cachedBytes()), 2.0 * bytesPerSecond, bytesPerSecond / 10.0);
    EXPECT_TRUE(effects.isPlaying(1)) << "what is heard is never thrown out";
}

TEST_F(SoundTest, CallsReturnAtOnceAndMissingFilesAreHarmless) {
    const std::string sound = makeSound("sound", 30);
    const double start = processorSeconds();
    Sound::setEffectsVolume(0.001f);
    Sound::playMusic(sound);
    Sound::playMusic("missing.mp3");
    Sound::playMusic(sound, false);
    EXPECT_EQ(Sound::playEffect("missing.mp3"), 0);
    const int first = Sound::playEffect(sound), second = Sound::playEffect(sound, true);
    EXPECT_NE(first, 0);
    EXPECT_NE(first, second);
    Sound::stopEffect(first);
    Sound::pauseAllEffects();
    Sound::resumeAllEffects();
    EXPECT_LT(processorSeconds() - start, 0.01) << "the device is opened and the files are decoded elsewhere";
    EXPECT_EQ(Sound::effectsVolume(), 0.001f);
    Sound::end();
}

TEST_F(SoundTest, WorksWithoutADevice) {
    const std::string sound = makeSound("sound", 0.1);
    const std::string driver = getenv("SDL_AUDIODRIVER") ? getenv("SDL_AUDIODRIVER") : "";
    setenv("SDL_AUDIODRIVER", "no such driver", 1);
    {
        AudioDevice device;
        EXPECT_FALSE(device.isOpen());
        EffectPlayer effects(device);
        effects.play(1, sound, true);
        EXPECT_FALSE(effects.isPlaying(1));
        EXPECT_FALSE(device.playMusic(sound, true));
        device.pauseMusic();
    }
    setenv("SDL_AUDIODRIVER", driver.c_str(), 1);
}
