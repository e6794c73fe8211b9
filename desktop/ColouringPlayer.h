// Colours pictures for scripts: taps the palette and the fields of the picture.
#pragma once

#include <string>

class Player;

namespace ColouringPlayer {

// Fills this many open fields, or all if there are fewer. Returns an error when no picture is open, a colour
// isn't found or a tap doesn't fill its field.
std::string fill(Player& player, int fields);

}  // namespace ColouringPlayer
