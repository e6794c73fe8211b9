// Random numbers: the system source for draws, and one shared Mersenne twister for shuffles and ranges.
// Usable from any thread. Tests and scripts seed both to get reproducible results.
#pragma once

#include <cstdint>
#include <iterator>
#include <utility>

namespace engine {

namespace Random {

// A uniform number of all 32 bits from the system source; callers take it modulo n.
std::uint32_t system();

// From the shared twister: an integer with both bounds included, a real number in [low, high).
int between(int low, int high);
float real(float low, float high);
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
