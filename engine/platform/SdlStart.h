// Starting and ending a part of SDL changes what all its parts share, and the sound does so on a thread of its own.
// Whoever starts or ends one holds this lock.
#pragma once

#include <mutex>

namespace engine {

inline std::mutex sdlStart;

}  // namespace engine
