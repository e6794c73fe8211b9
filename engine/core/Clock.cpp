#include "engine/core/Clock.h"

#include <chrono>
#include <cmath>
#include <mutex>

namespace engine {
namespace {

struct ClockState {
    std::mutex mutex;
    bool isControlled = false;
    double controlledTime = 0;
    double offset = 0;  // added to the real clock
};

ClockState& state() {
    static ClockState instance;
    return instance;
}

double systemTime() {
    return std::chrono::duration<double>(std::chrono::system_clock::now().time_since_epoch()).count();
}

}  // namespace

std::int64_t WallClock::now() {
    return static_cast<std::int64_t>(std::floor(preciseNow()));
}

double WallClock::preciseNow() {
    std::lock_guard lock(state().mutex);
    return state().isControlled ? state().controlledTime : systemTime() + state().offset;
}

std::tm WallClock::localDate(std::int64_t seconds) {
    const std::time_t time = seconds;
    std::tm date{};
    localtime_r(&time, &date);
    return date;
}

std::tm WallClock::localDate() {
    return localDate(now());
}

std::int64_t WallClock::secondsOf(std::tm localDate) {
    localDate.tm_isdst = -1;  // lets the C library decide about summer time
    return std::mktime(&localDate);
}

void WallClock::takeControl(double seconds) {
    std::lock_guard lock(state().mutex);
    state().isControlled = true;
    state().controlledTime = seconds;
}

void WallClock::release() {
    std::lock_guard lock(state().mutex);
    state().isControlled = false;
    state().offset = 0;
}

void WallClock::moveBy(double seconds) {
    std::lock_guard lock(state().mutex);
    (state().isControlled ? state().controlledTime : state().offset) += seconds;
}

void WallClock::advanceFrame(double seconds) {
    std::lock_guard lock(state().mutex);
    if (state().isControlled) state().controlledTime += seconds;
}

}  // namespace engine
