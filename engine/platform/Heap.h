// The system's allocator.
#pragma once

namespace engine {

// Before the first thread begins. Otherwise each thread that has once read a large picture keeps as much memory for itself.
void shareHeapAmongThreads();

}  // namespace engine
