// A recursive mutex that knows which thread holds it, so that functions that must not be called with the lock
// can assert it.
#pragma once

#include <atomic>
#include <mutex>
#include <thread>

class OwnedMutex {
public:
    void lock() {
        mutex.lock();
        noteOwner();
    }
    bool try_lock() {
        const bool isLocked = mutex.try_lock();
        if (isLocked) noteOwner();
        return isLocked;
    }
    void unlock() {
        if (--depth == 0) owner = std::thread::id();
        mutex.unlock();
    }
    bool isHeldByThisThread() const { return owner == std::this_thread::get_id(); }

private:
    void noteOwner() {
        owner = std::this_thread::get_id();
        ++depth;
    }

    std::recursive_mutex mutex;
    std::atomic<std::thread::id> owner;
    int depth = 0;
};
