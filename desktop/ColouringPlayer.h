// Colours by numbers for scripts: taps the palette and the numbers of the picture.
#pragma once

#include <string>

class Player;

namespace ColouringPlayer {

// Fills this many open fields, or all that are left. Returns an error when a tap doesn't fill its field.
std::string fill(Player& player, int fields);

}  // namespace ColouringPlayer
