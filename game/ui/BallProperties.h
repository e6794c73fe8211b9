// One of the ball game's characters. A number whose files are missing gives the first character.
#pragma once

#include <string>

#include "game/data/StoredNumber.h"

namespace engine {
class Skeleton;
}

struct BallProperties {
    static constexpr int firstCharacterId = 7809;

    static constexpr StoredNumber selectedId{"selectedBallCharacterId", firstCharacterId};

    static BallProperties create(int id);
    // The player's choice in the ball shop.
    static BallProperties selected() { return create(selectedId.get()); }
    engine::Skeleton* getAnimation() const;  // playing; it fades in after a moment

    std::string pngName;  // the path of its flat picture
    int characterId = firstCharacterId;
};
