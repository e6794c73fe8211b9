// Reference-counted objects, such as everything in the scene tree.
//
// A parent holds a counted reference to each child. Other code holds a RefPtr only to what it must keep alive,
// and otherwise a WeakPtr, which is empty once the object is gone. `make<T>(...)` constructs, calls init(...)
// and hands the object to the release pool, so an object that isn't retained is freed at the end of the frame.
// Counts are not atomic: an object belongs to one thread at a time. Only a WeakPtr, or a callback that holds
// one, may be passed to other threads: they may copy, move and destroy it, but not read it.
#pragma once

#include <atomic>
#include <cstdint>
#include <functional>
#include <type_traits>
#include <utility>

namespace engine {

class Ref;

namespace detail {
// Shared by all weak pointers to an object. Exists until the object and all these pointers are destroyed.
struct WeakCell {
    Ref* object;             // null once the object's destruction has begun
    std::atomic<int> users;  // the weak pointers, and the object itself
};
}  // namespace detail

class Ref {
public:
    Ref(const Ref&) = delete;
    Ref& operator=(const Ref&) = delete;

    void retain() { ++references; }
    void release() {
        if (--references == 0) destroy();
    }
    int referenceCount() const { return references; }

protected:
    Ref() = default;
    virtual ~Ref();

private:
    template <class T>
    friend class WeakPtr;
    void destroy();
    detail::WeakCell* shareWeakCell();
    static void releaseWeakCell(detail::WeakCell* cell);

    int references = 1;
    detail::WeakCell* weakCell = nullptr;
};

// Owns one reference.
template <class T>
class RefPtr {
public:
    RefPtr() = default;
    RefPtr(std::nullptr_t) {}
    RefPtr(T* target) : object(target) { keep(); }
    RefPtr(const RefPtr& other) : object(other.object) { keep(); }
    RefPtr(RefPtr&& other) noexcept : object(std::exchange(other.object, nullptr)) {}
    template <class U, class = std::enable_if_t<std::is_convertible_v<U*, T*>>>
    RefPtr(const RefPtr<U>& other) : object(other.get()) {
        keep();
    }
    ~RefPtr() {
        if (object) object->release();
    }
    RefPtr& operator=(RefPtr other) noexcept {
        std::swap(object, other.object);
        return *this;
    }
    // Takes over the reference that a new object starts with.
    static RefPtr adopt(T* fresh) {
        RefPtr result;
        result.object = fresh;
        return result;
    }

    T* get() const { return object; }
    T* operator->() const { return object; }
    T& operator*() const { return *object; }
    explicit operator bool() const { return object != nullptr; }
    bool operator==(const RefPtr& other) const { return object == other.object; }
    bool operator==(const T* other) const { return object == other; }

private:
    void keep() {
        if (object) object->retain();
    }
    T* object = nullptr;
};

// A weak reference: empty as soon as the object's destruction begins.
template <class T>
class WeakPtr {
public:
    WeakPtr() = default;
    WeakPtr(std::nullptr_t) {}
    WeakPtr(T* target) { set(target); }
    template <class U, class = std::enable_if_t<std::is_convertible_v<U*, T*>>>
    WeakPtr(const RefPtr<U>& target) {
        set(target.get());
    }
    WeakPtr(const WeakPtr& other) : cell(other.cell), object(other.object) {
        if (cell) cell->users.fetch_add(1, std::memory_order_relaxed);
    }
    WeakPtr(WeakPtr&& other) noexcept
        : cell(std::exchange(other.cell, nullptr)), object(std::exchange(other.object, nullptr)) {}
    ~WeakPtr() { Ref::releaseWeakCell(cell); }
    WeakPtr& operator=(WeakPtr other) noexcept {
        std::swap(cell, other.cell);
        std::swap(object, other.object);
        return *this;
    }

    T* get() const { return cell && cell->object ? object : nullptr; }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }
    explicit operator bool() const { return get() != nullptr; }
    bool operator==(const T* other) const { return get() == other; }

private:
    void set(T* target) {
        if (!target) return;
        object = target;
        cell = target->shareWeakCell();
    }
    detail::WeakCell* cell = nullptr;
    T* object = nullptr;
};

// Objects that lose one reference at the end of the frame. Each thread has its own pool; a worker thread that
// creates objects must drain it before it ends.
namespace ReleasePool {
void add(Ref* object);  // takes over one reference
void drain();
}  // namespace ReleasePool

// Creates an object and calls its init(...); null when init fails. Actions and timers are created with
// RefPtr::adopt instead.
template <class T, class... Arguments>
T* make(Arguments&&... arguments) {
    T* object = new T;
    ReleasePool::add(object);
    return object->init(std::forward<Arguments>(arguments)...) ? object : nullptr;
}

// Wraps a member function in a callback that does nothing once its object is gone.
template <class T, class Base, class... Parameters>
auto bound(T* object, void (Base::*function)(Parameters...)) {
    return [weak = WeakPtr<T>(object), function](Parameters... parameters) {
        if (RefPtr<T> alive = weak.get()) (alive.get()->*function)(parameters...);
    };
}

}  // namespace engine
