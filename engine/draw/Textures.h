// The cache of pictures by path. Keeps recently used ones that nothing shows any more, up to a limit.
#pragma once

#include <functional>
#include <string_view>

#include "engine/draw/Texture.h"

namespace engine {

namespace Textures {

// Never null: a missing picture is logged once and replaced by a placeholder.
Texture* load(std::string_view path);
// Null for a missing picture.
Texture* find(std::string_view path);
// Reads on a worker thread. Always calls back on the engine thread, with null after a failure.
void loadAsync(std::string_view path, std::function<void(Texture*)> done);
void drop(std::string_view path);  // the next load reads the file again
void dropUnused();                 // takes effect at the end of the frame, after removed nodes are freed
void dropAll();                    // sprites on screen keep theirs

// Loading a packaged picture reads only its size; background threads then decode it before it is drawn.
// Turned off for runs that hardly draw: pictures are then decoded only when drawn.
void setBackgroundDecoding(bool on);
bool decodesInBackground();

}  // namespace Textures

}  // namespace engine
