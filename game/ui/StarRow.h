// The stars of a dragon kind in a row, as cards and panels show them. Its origin is the lower left corner.
#pragma once

#include "game/EngineNames.h"

namespace engine {
class Node;
}

Node* loadProductStar(int count, float starWidth, float gap);
