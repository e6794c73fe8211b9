// Music and sound effects. Every call returns at once, from any thread; a worker decodes and plays.
// A missing file is silent and logged once. Without a sound device everything works and nothing is heard.
#pragma once

#include <string_view>

namespace engine {

namespace Sound {

// One track at a time; a new one replaces it and begins anew, also when it is the same file.
void playMusic(std::string_view path, bool loop = true);
void stopMusic();
void pauseMusic();
void resumeMusic();

// Many at once. Gives a number to stop it by, 0 when there is no such file.
int playEffect(std::string_view path, bool loop = false);
void stopEffect(int id);
void pauseEffect(int id);
void resumeEffect(int id);
void pauseAllEffects();
void resumeAllEffects();

// Decodes it now, so that its first use is not late.
void preloadEffect(std::string_view path);

// 0 to 1, at once also for what is playing.
void setMusicVolume(float volume);
void setEffectsVolume(float volume);
float musicVolume();
float effectsVolume();

// Silence, and the device is given back. For the end of the program.
void end();

}  // namespace Sound

}  // namespace engine
