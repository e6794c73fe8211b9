// A singleton for one run of the game, created at its first use and initialised with init() if it has one.
// Launching the game again in the same process, as tests do, creates new objects. Engine thread only.
#pragma once

#include <memory>

inline int launchCount = 0;

template <class T>
T* singleton() {
    static std::unique_ptr<T> object;
    static int launch = 0;
    if (!object || launch != launchCount) {
        launch = launchCount;
        object = std::make_unique<T>();
        if constexpr (requires { object->init(); }) object->init();
    }
    return object.get();
}
