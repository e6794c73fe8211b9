#include "game/ui/Scenery.h"

#include <algorithm>

void fillRoom(Node& picture, Size room) {
    const Size whole = picture.size();
    if (whole.width > 0 && whole.height > 0)
        picture.setScale(std::max(room.width / whole.width, room.height / whole.height));
}
