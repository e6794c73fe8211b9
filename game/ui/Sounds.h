// The game's sound effects.
#pragma once

#include <string_view>

// Plays a file from the sound folder, with or without ".mp3". Returns the id for Sound::stopEffect.
int playSound(std::string_view name, bool loop = false);
