// The cache of pictures by path.
#pragma once

#include <functional>
#include <string_view>

#include "engine/draw/Texture.h"

namespace engine {

namespace Textures {

// Never null: a missing picture is logged once and gives the stand-in.
Texture* load(std::string_view path);
// Null for a missing picture.
Texture* find(std::string_view path);
// Reads on a worker. Calls back on the engine thread whether or not a texture resulted (null then).
void loadAsync(std::string_view path, std::function<void(Texture*)> done);
void drop(std::string_view path);  // the next load reads the file again
void dropUnused();                 // at the end of the frame, after removed nodes are freed
void dropAll();                    // sprites on screen keep theirs
// For runs that hardly ever draw: from now on a picture goes to the graphics card only when it is first drawn.
void uploadOnlyWhenDrawn();

}  // namespace Textures

}  // namespace engine
