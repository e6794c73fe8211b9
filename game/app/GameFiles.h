// Helpers for the game's packaged and downloaded files.
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/core/Geometry.h"

bool isFileExists(std::string_view path);
bool isImageExistInProject(std::string_view path);

// The folder with a dragon kind's figure: the packaged folder if it exists, else the one for downloads. Only
// the path of the packaged folder ends with "/".
std::string directoryForProduct(int kindId);
std::string documentDirectoryForProduct(int kindId);

// Reads the rectangle of a frame from a sprite sheet's property list, in pixels from the sheet's top left.
// All 0 when there is no such frame.
engine::Rect getRectForPngImage(std::string_view frameName, std::string_view listPath);

// Preloads a picture and calls `done` with true on the engine thread; immediately when the file doesn't
// exist. Engine thread only.
void cacheImages(const std::string& path, std::function<void(bool)> done);
