// Measures frames that are really drawn.
#pragma once

#include <epoxy/gl.h>

#include <algorithm>
#include <chrono>
#include <ctime>
#include <functional>
#include <vector>

#include "engine/app/Stage.h"

inline double millisecondsOf(const std::function<void()>& work) {
    const auto begin = std::chrono::steady_clock::now();
    work();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begin).count();
}

inline void drawnFrame() {
    engine::Stage::frame(1 / 60.f);
    glFinish();
}

inline double processorTime() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

struct FrameTime {
    double whole, own;  // own: what the game's thread works, without the filling of pixels
};

// The middle ones of so many frames; `prepare` gets the number of each before it.
inline FrameTime middleFrameTime(int frames, const std::function<void(int)>& prepare) {
    std::vector<double> whole, own;
    for (int i = 0; i < frames; ++i) {
        prepare(i);
        const double before = processorTime();
        whole.push_back(millisecondsOf(drawnFrame));
        own.push_back(processorTime() - before);
    }
    std::ranges::sort(whole);
    std::ranges::sort(own);
    return {whole[whole.size() / 2], own[own.size() / 2]};
}
