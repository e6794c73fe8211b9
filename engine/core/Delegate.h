// A weak reference to an object that implements an interface, usually a node. Empty once the object is gone.
//
//     view->setDelegate(this);  // stored as Delegate<ScrollViewDelegate>
//     if (const auto receiver = delegate.lock()) receiver->scrollViewDidScroll(this);
#pragma once

#include <concepts>

#include "engine/core/Ref.h"

namespace engine {

template <class Interface>
class Delegate {
public:
    // Keeps the receiver alive for as long as it is being called.
    class Lock {
    public:
        explicit operator bool() const { return receiver != nullptr; }
        Interface* operator->() const { return receiver; }
        Interface& operator*() const { return *receiver; }

    private:
        friend class Delegate;
        Lock(Ref* object, Interface* target) : alive(object), receiver(target) {}
        RefPtr<Ref> alive;  // null for a lasting receiver, which isn't reference-counted
        Interface* receiver;
    };

    Delegate() = default;
    Delegate(std::nullptr_t) {}
    template <class T>
        requires std::derived_from<T, Interface> && std::derived_from<T, Ref>
    Delegate(T* object) : owner(object), receiver(object) {}
    template <class Derived>
        requires std::derived_from<Derived, Interface>
    Delegate(const Delegate<Derived>& other) : owner(other.owner), receiver(other.receiver) {}

    // For an object that isn't reference-counted and lives as long as the program.
    static Delegate lasting(Interface& receiver) {
        Delegate delegate;
        delegate.receiver = &receiver;
        delegate.isLasting = true;
        return delegate;
    }

    Lock lock() const { return {owner.get(), isLasting || owner ? receiver : nullptr}; }

private:
    template <class Other>
    friend class Delegate;
    WeakPtr<Ref> owner;
    Interface* receiver = nullptr;
    bool isLasting = false;
};

}  // namespace engine
