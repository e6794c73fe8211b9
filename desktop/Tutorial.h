// Follows or skips the guided goals for scripts.
#pragma once

#include <string>

class Player;

namespace Tutorial {

// Taps the wizard's speech or the target of the guiding arrow. Returns an error when there is neither.
std::string follow(Player& player);
void putSpeechAway();
void putJigsawAway();  // closes the jigsaw that opens by itself after a start
void skip();           // marks all guided goals as done, without paying them

}  // namespace Tutorial
