#include "engine/core/Ref.h"

#include <cassert>
#include <vector>

namespace engine {

namespace {
thread_local std::vector<Ref*> pool;
constexpr int inDestruction = 1 << 30;
}  // namespace

Ref::~Ref() = default;

void Ref::destroy() {
    if (weakCell) {
        weakCell->object = nullptr;
        releaseWeakCell(std::exchange(weakCell, nullptr));
    }
    // Destructors may retain and release the object again; that must not destroy it a second time.
    references = inDestruction;
    delete this;
}

detail::WeakCell* Ref::shareWeakCell() {
    if (references >= inDestruction) return nullptr;
    if (!weakCell) weakCell = new detail::WeakCell{this, 1};
    weakCell->users.fetch_add(1, std::memory_order_relaxed);
    return weakCell;
}

void Ref::releaseWeakCell(detail::WeakCell* cell) {
    if (cell && cell->users.fetch_sub(1, std::memory_order_acq_rel) == 1) delete cell;
}

void ReleasePool::add(Ref* object) {
    assert(object);
    pool.push_back(object);
}

void ReleasePool::drain() {
    // One by one from the end, because destructors may add to the pool or drain it themselves.
    while (!pool.empty()) {
        Ref* object = pool.back();
        pool.pop_back();
        object->release();
    }
}

}  // namespace engine
