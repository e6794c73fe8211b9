// Shows a dragon's element on cards: a small flag, and the square background in its colour.
#pragma once

#include "game/EngineNames.h"

namespace engine {
class Sprite;
}

// An invalid element gives the flag that means "all elements".
Sprite* makeElementFlag(int element, float width);
Sprite* makeElementCell(int element);
