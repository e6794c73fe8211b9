// The cache of pictures by path. Of those that nothing shows any more it keeps the latest, within a limit.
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

// Loading a packaged picture only measures it; threads then read its pixels ahead of its first drawing. Runs that hardly ever
// draw turn that off, and a picture is read only when it is drawn.
void setWorkAhead(bool on);
bool workAhead();

}  // namespace Textures

}  // namespace engine
