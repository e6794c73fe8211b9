#include <gtest/gtest.h>

#include <thread>

#include "engine/core/Ref.h"

using namespace engine;

namespace {

class Thing : public Ref {
public:
    bool init(bool accepts, int* freed) {
        counter = freed;
        return accepts;
    }
    void add(int value) { sum += value; }
    int sum = 0;

protected:
    ~Thing() override {
        ++*counter;
        // Destructors may call code that temporarily retains the object.
        RefPtr<Thing> temporary(this);
        EXPECT_FALSE(WeakPtr<Thing>(this));
    }
    int* counter = nullptr;
};

TEST(RefTest, UnreferencedObjectsAreFreedByThePool) {
    int freed = 0;
    EXPECT_EQ(make<Thing>(false, &freed), nullptr);
    RefPtr<Thing> kept = make<Thing>(true, &freed);
    make<Thing>(true, &freed);
    ReleasePool::drain();
    EXPECT_EQ(freed, 2);
    EXPECT_EQ(kept->referenceCount(), 1);
    kept = nullptr;
    EXPECT_EQ(freed, 3);
}

TEST(RefTest, WeakPointersAndBoundCallbacksAreEmptyOnceTheObjectIsGone) {
    int freed = 0;
    Thing* thing = make<Thing>(true, &freed);
    const WeakPtr<Thing> watcher(thing);
    const WeakPtr<Ref> asBase = RefPtr<Thing>(thing);
    const auto callback = bound(thing, &Thing::add);
    callback(3);
    EXPECT_EQ(watcher->sum, 3);
    ReleasePool::drain();
    EXPECT_FALSE(watcher);
    EXPECT_FALSE(asBase);
    callback(4);
}

TEST(RefTest, BoundCallbacksMayBeCopiedByOtherThreads) {
    int freed = 0;
    RefPtr<Thing> thing = make<Thing>(true, &freed);
    ReleasePool::drain();
    const std::function<void(int)> callback = bound(thing.get(), &Thing::add);
    std::thread worker([callback] {
        for (int i = 0; i < 1000; ++i) [[maybe_unused]]
            const auto copy = callback;
    });
    for (int i = 0; i < 1000; ++i) callback(1);
    EXPECT_EQ(thing->sum, 1000);
    thing = nullptr;
    EXPECT_EQ(freed, 1);
    worker.join();
    callback(1);
}

}  // namespace
