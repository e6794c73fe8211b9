// Random numbers from two sources: the operating system's, to choose one of n things, and a shared Mersenne
// twister, for ranges and shuffles. Usable from any thread. Tests and scripts seed both sources to get
// reproducible results.
#pragma once

#include <cstdint>
#include <iterator>
#include <utility>

namespace engine {

namespace Random {

// A random 32-bit number from the operating system; callers take it modulo n.
std::uint32_t system();

// These three use the shared twister.
int between(int low, int high);     // includes both bounds
float real(float low, float high);  // excludes `high`
template <class Items>
void shuffle(Items& items) {
    const int last = static_cast<int>(std::size(items)) - 1;
    for (int i = 0; i < last; ++i) std::swap(items[i], items[between(i, last)]);
}

// Makes both sources reproducible until release() returns them to the system's randomness.
void seed(std::uint32_t seed);
void release();

}  // namespace Random

}  // namespace engine
