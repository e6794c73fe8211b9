#include "engine/platform/Heap.h"

#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

#include <cstddef>
#include <cstdint>
#include <cstdlib>
#include <memory>

namespace engine {

namespace {

constexpr int megabyte = 1 << 20;
constexpr int largestBlock = 32 * megabyte;  // larger blocks are allocated outside the heap
constexpr int reserve = 384 * megabyte;      // the heap grows by this; uses only address space at first
constexpr int touchedAhead = 6 * megabyte;   // a picture of the window's size and its half-size copy

std::uintptr_t endOfHeap() {
    return reinterpret_cast<std::uintptr_t>(sbrk(0)) & -static_cast<std::uintptr_t>(getpagesize());
}

}  // namespace

void prepareHeap() {
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_MMAP_THRESHOLD, largestBlock);
    mallopt(M_TOP_PAD, reserve);

    // Allocating a block that doesn't fit makes the heap grow by the reserve.
    const std::uintptr_t before = endOfHeap();
    void* volatile block = std::malloc(largestBlock / 2);
    std::free(block);
    if (const std::uintptr_t after = endOfHeap(); after > before)
        madvise(reinterpret_cast<void*>(before), after - before, MADV_HUGEPAGE);
}

void touchFreeMemory() {
    const auto block = std::make_unique_for_overwrite<std::byte[]>(touchedAhead);
    volatile std::byte* const bytes = block.get();
    for (int at = 0; at < touchedAhead; at += getpagesize()) bytes[at] = {};
}

}  // namespace engine
