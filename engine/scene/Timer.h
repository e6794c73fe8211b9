// A function of a node that is called once or repeatedly after an interval. Referenced by the scheduler and
// its node.
#pragma once

#include <functional>

#include "engine/scene/Node.h"

namespace engine {

class Timer : public Ref {
public:
    Timer(Node& owner, const TimerKey& name, std::function<void(float)> callback)
        : node(&owner), key(name), function(std::move(callback)) {}
    bool repeatsForEver() const { return repeats == Node::endless; }
    bool everyFrame() const { return interval <= 0 && repeatsForEver(); }

    Node* node;  // null once it is cancelled
    TimerKey key;
    std::function<void(float)> function;
    double counted = 0;    // seconds elapsed towards the next call
    double sinceCall = 0;  // seconds since the last call, passed to the callback
    double due = 0;        // value of `counted` at which the next call is made
    float interval = 0;
    int repeats = 0;  // calls that remain after the next one
    std::uint64_t lastFrame = 0;
};

}  // namespace engine
