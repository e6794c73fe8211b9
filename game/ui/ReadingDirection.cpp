#include "game/ui/ReadingDirection.h"

#include "engine/scene/Node.h"
#include "game/app/LocalizationManager.h"

bool ReadingDirection::isRightToLeft() {
    return LocalizationManager::sharedManager()->dictionaryName == "arabic";
}

void ReadingDirection::follow(std::initializer_list<Node*> parts, float middleX) {
    if (!isRightToLeft()) return;
    for (Node* part : parts) {
        part->setX(2 * middleX - part->position().x);
        part->setAnchor({1 - part->anchor().x, part->anchor().y});
    }
}
