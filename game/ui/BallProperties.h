// A character of the ball game. If an id's files are missing, the first character is used.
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
    // The character chosen in the ball shop.
    static BallProperties selected() { return create(selectedId.get()); }
    engine::Skeleton* getAnimation() const;  // already playing; fades in after a moment

    std::string pngName;  // path of its still picture
    int characterId = firstCharacterId;
};
