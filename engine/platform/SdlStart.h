// Starting or quitting an SDL subsystem changes state shared by all of them, and sound does so on its own
// thread. Hold this lock while starting or quitting one.
#pragma once

#include <mutex>

namespace engine {

inline std::mutex sdlStartMutex;

}  // namespace engine
