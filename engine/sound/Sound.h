// Music and sound effects. Callable from any thread. Every call but end() returns at once; a worker decodes
// and plays. A missing file is silent and logged once. Without a sound device everything works and nothing is
// heard.
#pragma once

#include <string_view>

namespace engine {

namespace Sound {

// One track at a time; a new one replaces it and starts from the beginning, even if it is the same file.
void playMusic(std::string_view path, bool loop = true);
void stopMusic();
void pauseMusic();
void resumeMusic();

// Many effects can play at once. Returns an id for the functions below; 0 when the file is missing.
int playEffect(std::string_view path, bool loop = false);
void stopEffect(int id);
void pauseEffect(int id);
void resumeEffect(int id);
void pauseAllEffects();
void resumeAllEffects();

// Decodes the effect in advance, so that its first use isn't delayed.
void preloadEffect(std::string_view path);

// 0 to 1; also applies to sounds that are playing.
void setMusicVolume(float volume);
void setEffectsVolume(float volume);
float musicVolume();
float effectsVolume();

// Stops all sounds and closes the device, at the end of the program.
void end();

}  // namespace Sound

}  // namespace engine
