// How a scripted player deals with the guided goals: he follows them, or gets them out of his way.
#pragma once

#include <string>

class Player;

namespace Tutorial {

// Taps the wizard's speech, or else where the guidance's arrow points. Gives the reason when there is neither.
std::string follow(Player& player);
void putSpeechAway();
void putJigsawAway();  // the one that opens by itself after a start
void skip();           // all guided goals count as done, and pay nothing

}  // namespace Tutorial
