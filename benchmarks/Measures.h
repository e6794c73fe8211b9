// Timers for the benchmarks, and the output format.
#pragma once

#include <epoxy/gl.h>

#include <algorithm>
#include <cstdio>
#include <ctime>
#include <functional>
#include <string_view>
#include <vector>

#include "engine/app/Stage.h"

// Prints a line: name, value, unit and, for the worst of several, which one it was.
inline void report(const char* name, double value, const char* unit, std::string_view which = {}) {
    const int decimals = value < 10 ? 3 : value < 100 ? 1 : 0;
    std::printf("%s %.*f %s", name, decimals, value, unit);
    if (!which.empty()) std::printf(" (%.*s)", static_cast<int>(which.size()), which.data());
    std::printf("\n");
    std::fflush(stdout);
}

inline double median(std::vector<double> values) {
    std::ranges::sort(values);
    return values[values.size() / 2];
}

// In milliseconds.
struct Duration {
    double whole = 0;  // real time, which is unreliable on a busy machine
    double own = 0;    // processor time of this thread, without rasterisation
};

class Stopwatch {
public:
    Duration passed() const {
        const Duration present = now();
        return {present.whole - began.whole, present.own - began.own};
    }

private:
    static double read(clockid_t clock) {
        timespec time{};
        clock_gettime(clock, &time);
        return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
    }
    static Duration now() { return {read(CLOCK_MONOTONIC), read(CLOCK_THREAD_CPUTIME_ID)}; }

    Duration began = now();
};

inline Duration durationOf(const std::function<void()>& work) {
    const Stopwatch watch;
    work();
    return watch.passed();
}

inline void drawnFrame() {
    engine::Stage::frame(1 / 60.f);
    glFinish();
}

// The median of at most `frames` frames. `prepare` is called before each with its number and returns false to
// stop; the first frame always counts.
inline Duration middleFrame(int frames, const std::function<bool(int)>& prepare) {
    std::vector<double> whole, own;
    for (int i = 0; i < frames && (prepare(i) || i == 0); ++i) {
        const Duration frame = durationOf(drawnFrame);
        whole.push_back(frame.whole);
        own.push_back(frame.own);
    }
    return {median(whole), median(own)};
}
