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

// Prints a line with name, value and unit. `which` names the panel or minigame that had this worst value.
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

// Times in milliseconds.
struct Duration {
    double realTime = 0;    // unreliable on a busy machine
    double threadTime = 0;  // processor time of this thread; with rasterisation only if LP_NUM_THREADS=0
};

class Stopwatch {
public:
    Duration passed() const {
        const Duration present = now();
        return {present.realTime - began.realTime, present.threadTime - began.threadTime};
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

inline void drawFrame() {
    engine::Stage::frame(1 / 60.f);
    glFinish();
}

// Returns the median times of at most `frames` frames. Calls `prepare` with the frame's number before each
// one and stops when it returns false, but always measures the first frame.
inline Duration medianFrame(int frames, const std::function<bool(int)>& prepare) {
    std::vector<double> realTime, threadTime;
    for (int i = 0; i < frames && (prepare(i) || i == 0); ++i) {
        const Duration frame = durationOf(drawFrame);
        realTime.push_back(frame.realTime);
        threadTime.push_back(frame.threadTime);
    }
    return {median(realTime), median(threadTime)};
}
