// Animates a displayed number towards a new amount; each step covers a quarter of the remaining difference. A
// further amount redirects a running animation.
#pragma once

#include <functional>
#include <string>
#include <utility>

#include "engine/text/Label.h"
#include "game/EngineNames.h"

class CountUp {
public:
    // `show` displays a number.
    CountUp(Node& timerOwner, std::string name, std::function<void(int)> show)
        : owner(timerOwner), timer(std::move(name)), show(std::move(show)) {}

    int shown() const { return current; }
    void set(int amount) {
        owner.unschedule(timer.c_str());
        current = target = amount;
        whenReached = {};
        show(current);
    }
    // `reached` is called once, when the number has reached the latest amount.
    void runTo(int amount, std::function<void()> reached = {}) {
        target = amount;
        if (reached) whenReached = std::move(reached);
        if (current == target) return finish();
        owner.schedule(timer, [this](float) { step(); }, stepSeconds);
    }

private:
    static constexpr float stepSeconds = 0.05f;

    void step() {
        const int gap = target - current;
        current += gap / 4 != 0 ? gap / 4 : gap > 0 ? 1 : gap < 0 ? -1 : 0;
        show(current);
        if (current != target) return;
        owner.unschedule(timer.c_str());
        finish();
    }
    void finish() {
        if (const auto reached = std::exchange(whenReached, {})) reached();
    }

    Node& owner;  // owns this object
    std::string timer;
    std::function<void(int)> show;
    std::function<void()> whenReached;
    int current = 0, target = 0;
};
