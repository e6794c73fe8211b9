// The way from any thread to the engine thread, the only one that may touch nodes, pictures and screens.
// Posted functions own copies of their data; those about a node hold a weak reference to it.
#pragma once

#include <functional>

namespace engine {

// Runs the function in a coming frame, first in, first out. Never inside this call, not even on the engine
// thread.
void runOnEngineThread(std::function<void()> function);

// Runs what was posted before this call; what those functions post waits for the next one. For the frame
// loop.
void runPostedFunctions();

// Forgets all that waits, when the engine shuts down.
void clearPostedFunctions();

}  // namespace engine
