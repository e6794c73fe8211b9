#include "engine/core/Random.h"

#include <cmath>
#include <mutex>
#include <random>
#include <utility>

namespace engine {
namespace {

struct RandomState {
    std::mutex mutex;
    std::random_device device;
    std::mt19937 twister{device()};
    std::mt19937 seededSystem;  // replaces `device` while seeded
    bool seeded = false;
};

RandomState& state() {
    static RandomState instance;
    return instance;
}

}  // namespace

std::uint32_t Random::system() {
    std::lock_guard lock(state().mutex);
    return state().seeded ? static_cast<std::uint32_t>(state().seededSystem()) : state().device();
}

// Doesn't use std::uniform_int_distribution, because its results differ between standard libraries. Numbers
// beyond the last multiple of `count` are replaced, because they would make the low results more likely.
int Random::between(int low, int high) {
    if (low > high) std::swap(low, high);
    const std::uint64_t count = static_cast<std::uint64_t>(std::int64_t{high} - low) + 1;
    const std::uint64_t all = std::uint64_t{1} << 32;
    const std::uint64_t lastMultiple = all - all % count;
    std::lock_guard lock(state().mutex);
    std::uint64_t number = state().twister();
    while (number >= lastMultiple) number = state().twister();
    return static_cast<int>(low + static_cast<std::int64_t>(number % count));
}

float Random::real(float low, float high) {
    std::lock_guard lock(state().mutex);
    // 24 random bits, because a float holds no more.
    const float part = static_cast<float>(state().twister() >> 8) / 16777216.0f;
    const float result = low + (high - low) * part;
    return result == high ? std::nextafter(high, low) : result;  // because rounding may reach `high`
}

void Random::seed(std::uint32_t seed) {
    std::lock_guard lock(state().mutex);
    state().seeded = true;
    state().twister.seed(seed);
    state().seededSystem.seed(seed ^ 0x9e3779b9u);  // so that the sources differ
}

void Random::release() {
    std::lock_guard lock(state().mutex);
    state().seeded = false;
    state().twister.seed(state().device());
}

}  // namespace engine
