// Tunes the system's allocator for a program that loads and drops large pictures all the time.
#pragma once

namespace engine {

// Call before the first thread starts. Touching new memory costs more than decoding a picture into it, so all
// threads reuse freed memory from now on, and new memory comes in huge pages where available.
void prepareHeap();

// Touches enough free memory for the next large picture, so that the frame that shows it needn't. Call it on
// a worker thread; costs nothing when the memory was touched before.
void touchFreeMemory();

}  // namespace engine
