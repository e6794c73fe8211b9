// Screens are laid out from left to right in every language. Only what is read as one sentence or one list, but made of
// several nodes, is turned round for a language that is written from the right.
#pragma once

#include <initializer_list>

#include "game/EngineNames.h"

namespace engine {
class Node;
}

namespace ReadingDirection {

bool isRightToLeft();
// There the parts change sides around this x of their parent.
void follow(std::initializer_list<Node*> parts, float middleX = 0);

}  // namespace ReadingDirection
