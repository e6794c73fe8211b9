#include "game/arcade/ball/Universal.h"

#include "engine/core/Random.h"
#include "game/app/Constants.h"

void Universal::chooseBackground() {
    constexpr int backgrounds = 3;
    background = engine::Random::between(1, backgrounds);
}

std::string Universal::picture(const std::string& name) {
    return imagesMinigameBallJumpPath + name + ".png";
}

std::string Universal::themedPicture(const std::string& name) {
    return picture(name + std::to_string(background));
}
