// The small flag that tells a card's element.
#pragma once

#include "game/EngineNames.h"

namespace engine {
class Sprite;
}

// Where there is no element, the flag of all elements.
Sprite* makeElementFlag(int element, float width);
