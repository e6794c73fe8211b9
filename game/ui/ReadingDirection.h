// Layouts are the same in all languages. Only sentences and lists that consist of several nodes are mirrored
// for right-to-left languages.
#pragma once

#include <initializer_list>

#include "game/EngineNames.h"

namespace engine {
class Node;
}

namespace ReadingDirection {

bool isRightToLeft();
// In right-to-left languages, mirrors the positions of the parts around `middleX`, an x position in their
// parent's space.
void follow(std::initializer_list<Node*> parts, float middleX = 0);

}  // namespace ReadingDirection
