// The game's sound effects.
#pragma once

#include <string_view>

// A file of the sound folder, with or without its ".mp3". Gives the id by which Sound::stopEffect ends it.
int playSound(std::string_view name, bool loop = false);
