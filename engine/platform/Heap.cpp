#include "engine/platform/Heap.h"

#include <malloc.h>

namespace engine {

void shareHeapAmongThreads() {
    mallopt(M_ARENA_MAX, 1);
}

}  // namespace engine
