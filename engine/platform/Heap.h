// The system's allocator, set up for a program that reads and drops large pictures all the time.
#pragma once

namespace engine {

// Before the first thread begins. Memory that is touched for the first time costs more than decoding a picture into it, so
// from now on all threads reuse what any of them has freed, and new memory comes in large pages where the system has them.
void prepareHeap();

// Touches as much free memory as the next large picture needs, so that the frame that shows it needn't. For a worker, which
// has the time; it costs nothing when the memory was touched before.
void touchFreeMemory();

}  // namespace engine
