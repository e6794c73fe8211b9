// One of the ball game's characters. A number whose files are missing gives the first character.
#pragma once

#include <string>

namespace engine {
class Skeleton;
}

struct BallProperties {
    static constexpr int firstCharacterId = 7809;

    static BallProperties create(int id);
    engine::Skeleton* getAnimation() const;  // playing; it fades in after a moment

    std::string pngName;  // the path of its flat picture
    int characterId = firstCharacterId;
};
