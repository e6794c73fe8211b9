#include "engine/core/EngineThread.h"

#include <cstdint>
#include <deque>
#include <mutex>
#include <utility>

namespace engine {
namespace {

struct Posted {
    std::uint64_t number;
    std::function<void()> function;
};

struct PostedQueue {
    std::mutex mutex;
    std::deque<Posted> waiting;
    std::uint64_t nextNumber = 0;
};

PostedQueue& queue() {
    static PostedQueue instance;
    return instance;
}

// Takes the oldest queued function with a number below the limit; empty when there is none.
std::function<void()> takeNext(std::uint64_t limit) {
    std::lock_guard lock(queue().mutex);
    auto& waiting = queue().waiting;
    if (waiting.empty() || waiting.front().number >= limit) return {};
    std::function<void()> function = std::move(waiting.front().function);
    waiting.pop_front();
    return function;
}

}  // namespace

void runOnEngineThread(std::function<void()> function) {
    if (!function) return;
    std::lock_guard lock(queue().mutex);
    queue().waiting.push_back({queue().nextNumber++, std::move(function)});
}

void runPostedFunctions() {
    std::uint64_t limit = 0;
    {
        std::lock_guard lock(queue().mutex);
        limit = queue().nextNumber;
    }
    while (auto function = takeNext(limit)) function();
}

void clearPostedFunctions() {
    // Declared before the lock, so that the functions are destroyed after unlocking: destructors of captured
    // objects may post again.
    std::deque<Posted> dropped;
    std::lock_guard lock(queue().mutex);
    dropped.swap(queue().waiting);
}

}  // namespace engine
