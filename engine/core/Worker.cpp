#include "engine/core/Worker.h"

#include <utility>

namespace engine {

Worker::Worker() : thread([this] { loop(); }) {}

Worker::~Worker() {
    {
        std::lock_guard lock(mutex);
        ending = true;
    }
    changed.notify_all();
    thread.join();
}

void Worker::run(std::function<void()> work) {
    {
        std::lock_guard lock(mutex);
        waiting.push_back(std::move(work));
    }
    changed.notify_all();
}

void Worker::waitForAll() {
    std::unique_lock lock(mutex);
    changed.wait(lock, [this] { return waiting.empty() && !busy; });
}

void Worker::loop() {
    std::unique_lock lock(mutex);
    for (;;) {
        changed.wait(lock, [this] { return ending || !waiting.empty(); });
        if (waiting.empty()) return;
        busy = true;
        std::function<void()> work = std::move(waiting.front());
        waiting.pop_front();
        lock.unlock();
        work();
        work = nullptr;  // destroys captured objects before waitForAll can return
        lock.lock();
        busy = false;
        changed.notify_all();
    }
}

}  // namespace engine
