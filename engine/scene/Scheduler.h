// Calls the timers of all nodes once a frame: first the per-frame ones, then all others.
#pragma once

#include <functional>

#include "engine/scene/Node.h"

namespace engine {

class Timer;

class Scheduler {
public:
    static void add(Node& node, const TimerKey& key, std::function<void(float)> function, float interval,
                    int repeats, float delay);
    static void remove(Node& node, const TimerKey& key);
    static void removeAll(Node& node);
    static bool has(const Node& node, const TimerKey& key);

    // Begins a new frame. A timer that is set during a frame starts counting with the next one.
    static void beginFrame();
    static void step(float seconds);
    static void clear();  // removes the timers of all nodes

private:
    static void advanceTimers(float seconds, bool everyFrame);
    static void advance(Timer& timer, float seconds);
};

}  // namespace engine
