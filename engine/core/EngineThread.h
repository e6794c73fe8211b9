// Runs functions on the engine thread, the only one that may access nodes and textures. Posted functions must
// own copies of their data and refer to nodes with a WeakPtr.
#pragma once

#include <functional>

namespace engine {

// Queues the function for the frame loop, in order of posting. Never runs it inside this call, not even on
// the engine thread.
void runOnEngineThread(std::function<void()> function);

// For the frame loop: runs all functions posted before this call. Functions posted meanwhile wait for the
// next call.
void runPostedFunctions();

// Drops all queued functions. For Stage::reset and tests.
void clearPostedFunctions();

}  // namespace engine
