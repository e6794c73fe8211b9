// How a scripted player colours by numbers: with taps on the palette and on the numbers of the picture.
#pragma once

#include <string>

class Player;

namespace Colourist {

// So many open fields, or all that are left. Gives the reason when a tap doesn't fill its field.
std::string fill(Player& player, int fields);

}  // namespace Colourist
