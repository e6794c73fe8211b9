// Base of actions that change a node over a given time, for the files that define such actions.
#pragma once

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"

namespace engine {

class TimedAction : public Action {
public:
    // Maps linear progress (0 to 1) to eased progress; 0 and 1 stay the same.
    using Easing = float (*)(float part, float rate);
    void ease(Easing function, float newRate = 0) {
        easing = function;
        rate = newRate;
    }

    void begin(Node& target) final {
        passed = 0;
        start(target);
    }
    float advance(Node& target, float seconds) final {
        passed += seconds;
        if (passed + Stage::roundingError < duration) {
            const auto part = static_cast<float>(passed / duration);
            change(target, easing ? easing(part, rate) : part);
            return -1;
        }
        change(target, 1);
        return std::clamp(static_cast<float>(passed - duration), 0.f, seconds);
    }

protected:
    explicit TimedAction(float seconds) : duration(std::max(seconds, 0.f)) {}
    virtual void start(Node&) {}
    // `part` is the eased progress, which may go below 0 and above 1.
    virtual void change(Node&, float /*part*/) {}

private:
    double passed = 0;
    float duration;
    float rate = 0;
    Easing easing = nullptr;
};

template <class T, class... Arguments>
ActionPtr newAction(Arguments&&... arguments) {
    return ActionPtr::adopt(new T(std::forward<Arguments>(arguments)...));
}

// Interpolates a value that other code may change meanwhile. Such changes are added to the result; without
// them, the value ends exactly at `end`.
template <class Value>
class Interpolation {
public:
    void set(Value start, Value end) {
        from = last = start;
        to = end;
    }
    // Adds the changes that other code has made since the last record().
    void addOtherChanges(Value current) {
        if (current == last) return;
        from = from + (current - last);
        to = to + (current - last);
    }
    Value at(float part) const { return between(from, to, part); }
    // Call it with each value that is set.
    Value record(Value value) { return last = value; }

private:
    Value from{}, to{}, last{};
};

}  // namespace engine
