// What tells a dragon's element on cards: a small flag, and the square cell in its colour.
#pragma once

#include "game/EngineNames.h"

namespace engine {
class Sprite;
}

// Where there is no element, the flag of all elements.
Sprite* makeElementFlag(int element, float width);
Sprite* makeElementCell(int element);
