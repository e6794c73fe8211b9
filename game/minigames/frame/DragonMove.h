// What the sequences of a dragon's body show.
#pragma once

#include "game/ui/ProductBody.h"

enum class DragonMove { rest = 0, stand = 1, walk = 2, cheer = 3, strike = 4, wince = 5 };

inline void playMove(ProductBody& body, DragonMove move) {
    body.startNewAnimation(static_cast<int>(move));
}
