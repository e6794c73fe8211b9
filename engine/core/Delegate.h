// A weak reference to an object that implements an interface, usually a node. Empty once the object is gone.
//
//     view->setDelegate(this);                                       // kept as Delegate<ScrollViewDelegate>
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
        Lock(Ref* object, Interface* face) : alive(object), receiver(face) {}
        RefPtr<Ref> alive;  // empty for a lasting receiver
        Interface* receiver;
    };

    Delegate() = default;
    Delegate(std::nullptr_t) {}
    template <class T>
        requires std::derived_from<T, Interface> && std::derived_from<T, Ref>
    Delegate(T* object) : owner(object), face(object) {}
    template <class Wider>
        requires std::derived_from<Wider, Interface>
    Delegate(const Delegate<Wider>& other) : owner(other.owner), face(other.face) {}

    // For an object that isn't reference-counted and lives as long as the program.
    static Delegate lasting(Interface& receiver) {
        Delegate delegate;
        delegate.face = &receiver;
        delegate.lasts = true;
        return delegate;
    }

    Lock lock() const { return {owner.get(), lasts || owner ? face : nullptr}; }

private:
    template <class Other>
    friend class Delegate;
    WeakPtr<Ref> owner;
    Interface* face = nullptr;
    bool lasts = false;
};

}  // namespace engine
