#include "engine/core/Ref.h"

#include <cassert>
#include <vector>

namespace engine {

namespace {
thread_local std::vector<Ref*> waiting;
constexpr int inDestruction = 1 << 30;
}  // namespace

Ref::~Ref() = default;

void Ref::destroy() {
    if (watched) {
        watched->object = nullptr;
        unwatch(std::exchange(watched, nullptr));
    }
    // Destructors may retain and release the object again; that must not destroy it a second time.
    references = inDestruction;
    delete this;
}

detail::WeakCell* Ref::watch() {
    if (references >= inDestruction) return nullptr;
    if (!watched) watched = new detail::WeakCell{this, 1};
    watched->watchers.fetch_add(1, std::memory_order_relaxed);
    return watched;
}

void Ref::unwatch(detail::WeakCell* cell) {
    if (cell && cell->watchers.fetch_sub(1, std::memory_order_acq_rel) == 1) delete cell;
}

void ReleasePool::add(Ref* object) {
    assert(object);
    waiting.push_back(object);
}

void ReleasePool::drain() {
    // One by one from the end, because destructors may add to the pool or drain it themselves.
    while (!waiting.empty()) {
        Ref* object = waiting.back();
        waiting.pop_back();
        object->release();
    }
}

}  // namespace engine
