// Follows or skips the guided goals for scripts.
#pragma once

#include <string>

class Player;

namespace Tutorial {

// Taps the wizard's speech, the level-up or the target of the guiding arrow. Returns an error when none of
// them is visible.
std::string follow(Player& player);
void closeSpeech();
void closeJigsaw();  // closes the jigsaw that opens automatically after a start
void skip();         // marks all guided goals as done, without their rewards

}  // namespace Tutorial
