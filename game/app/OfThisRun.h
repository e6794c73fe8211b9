// The one object of a class in this run of the game: made at its first use, and then its init() is called if it has one.
// A process that launches the game again, as tests do, gets new objects. Engine thread only.
#pragma once

#include <memory>

inline int launchCount = 0;

template <class T>
T* ofThisRun() {
    static std::unique_ptr<T> object;
    static int launch = 0;
    if (!object || launch != launchCount) {
        launch = launchCount;
        object = std::make_unique<T>();
        if constexpr (requires { object->init(); }) object->init();
    }
    return object.get();
}
