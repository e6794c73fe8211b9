// Questions about the game's packaged and downloaded files.
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/core/Geometry.h"

bool isFileExists(std::string_view path);
bool isImageExistInProject(std::string_view path);

// The folder of a dragon kind's figure: the packaged one, else where downloads put it. Ends with "/" only when
// packaged.
std::string directoryForProduct(int kindId);
std::string documentDirectoryForProduct(int kindId);

// Place and size of a frame on a sprite sheet, from the picture's top left. All 0 when there is no such frame.
engine::Rect getRectForPngImage(std::string_view frameName, std::string_view listPath);

// Loads a picture ahead of its use; `done` is called with true on the engine thread, at once when there is no such
// file. Engine thread only.
void cacheImages(const std::string& path, std::function<void(bool)> done);
