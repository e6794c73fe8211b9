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
    if (cell) {
        cell->object = nullptr;
        unwatch(std::exchange(cell, nullptr));
    }
    // What the destructors call may retain and release the object once more; that must not destroy it again.
    references = inDestruction;
    delete this;
}

detail::WeakCell* Ref::watch() {
    if (references >= inDestruction) return nullptr;
    if (!cell) cell = new detail::WeakCell{this, 1};
    ++cell->watchers;
    return cell;
}

void Ref::unwatch(detail::WeakCell* cell) {
    if (cell && --cell->watchers == 0) delete cell;
}

void ReleasePool::add(Ref* object) {
    assert(object);
    waiting.push_back(object);
}

void ReleasePool::drain() {
    // One by one from the end, so that destructors may add to the pool or drain it themselves.
    while (!waiting.empty()) {
        Ref* object = waiting.back();
        waiting.pop_back();
        object->release();
    }
}

}  // namespace engine
