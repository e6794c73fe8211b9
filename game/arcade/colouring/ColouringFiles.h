// Paths of a colouring picture's files.
#pragma once

#include <string>

#include "engine/files/Files.h"
#include "game/app/Constants.h"

namespace ColouringFiles {

inline std::string lineArt(int pictureId) {
    return imagesPaintNumbersPath + "Dragon/" + std::to_string(pictureId) + "bg.png";
}
// The finished picture.
inline std::string colorMap(int pictureId) {
    return imagesPaintNumbersPath + "Dragon/" + std::to_string(pictureId) + "b.png";
}
// The picture with the player's progress.
inline std::string thumbnail(int pictureId) {
    return engine::Files::pathToWrite(std::to_string(pictureId) + "-thumbNail.png");
}

}  // namespace ColouringFiles
