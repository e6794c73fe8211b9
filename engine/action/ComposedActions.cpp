// Delays, instant actions, and actions composed of others.
#include "engine/action/ActionRunner.h"
#include "engine/action/TimedAction.h"
#include "engine/scene/Node.h"

namespace engine {

namespace {

constexpr float stillRunning = -1;

class Delay final : public TimedAction {
public:
    explicit Delay(float seconds) : TimedAction(seconds) {}
};

template <class Function>
class Instant final : public Action {
public:
    explicit Instant(Function callback) : function(std::move(callback)) {}
    void begin(Node&) override {}
    float advance(Node& target, float seconds) override {
        function(target);
        return seconds;
    }

private:
    const Function function;
};

template <class Function>
ActionPtr instant(Function function) {
    return newAction<Instant<Function>>(std::move(function));
}

class Sequence final : public Action {
public:
    explicit Sequence(std::vector<ActionPtr> actions) : steps(std::move(actions)) {}
    void begin(Node&) override {
        current = 0;
        begun = false;
    }
    float advance(Node& target, float seconds) override {
        for (; current < steps.size(); ++current, begun = false) {
            Action& step = *steps[current];
            if (!begun) step.begin(target);
            begun = true;
            seconds = step.advance(target, seconds);
            if (seconds < 0 || ActionRunner::stopped()) return stillRunning;
        }
        return seconds;
    }

private:
    const std::vector<ActionPtr> steps;
    std::size_t current = 0;
    bool begun = false;
};

class Together final : public Action {
public:
    explicit Together(std::vector<ActionPtr> actions) {
        for (ActionPtr& action : actions) branches.push_back({std::move(action), false});
    }
    void begin(Node& target) override {
        for (Branch& branch : branches) {
            branch.done = false;
            branch.action->begin(target);
        }
    }
    float advance(Node& target, float seconds) override {
        float unused = seconds;
        bool running = false;
        for (Branch& branch : branches) {
            if (branch.done) continue;
            const float left = branch.action->advance(target, seconds);
            if (ActionRunner::stopped()) return stillRunning;
            branch.done = left >= 0;
            running |= !branch.done;
            unused = std::min(unused, left);
        }
        return running ? stillRunning : unused;
    }

private:
    struct Branch {
        ActionPtr action;
        bool done;
    };
    std::vector<Branch> branches;
};

class Repeat final : public Action {
public:
    static constexpr int endless = -1;
    Repeat(ActionPtr repeated, int count) : action(std::move(repeated)), times(count) {}
    void begin(Node&) override {
        rounds = 0;
        begun = false;
    }
    float advance(Node& target, float seconds) override {
        while (times == endless || rounds < times) {
            const bool startedNow = !begun;
            if (startedNow) action->begin(target);
            begun = true;
            const float left = action->advance(target, seconds);
            if (left < 0 || ActionRunner::stopped()) return stillRunning;
            begun = false;
            // An endlessly repeated action that takes no time runs once a frame, because otherwise this
            // loop would never end.
            if (times == endless && startedNow && left >= seconds) return stillRunning;
            if (times != endless) ++rounds;
            seconds = left;
        }
        return seconds;
    }

private:
    const ActionPtr action;
    const int times;
    int rounds = 0;
    bool begun = false;
};

}  // namespace

ActionPtr delay(float seconds) {
    return newAction<Delay>(seconds);
}

ActionPtr call(std::function<void()> function) {
    return instant([function = std::move(function)](Node&) {
        if (function) function();
    });
}

ActionPtr removeSelf(bool cleanup) {
    return instant([cleanup](Node& node) {
        node.removeFromParentAndCleanup(cleanup);
        ActionRunner::continueAfterStop();
    });
}

ActionPtr show() {
    return instant([](Node& node) { node.setVisible(true); });
}

ActionPtr hide() {
    return instant([](Node& node) { node.setVisible(false); });
}

ActionPtr sequence(std::vector<ActionPtr> steps) {
    return newAction<Sequence>(std::move(steps));
}

ActionPtr together(std::vector<ActionPtr> actions) {
    return newAction<Together>(std::move(actions));
}

ActionPtr forever(ActionPtr action) {
    return newAction<Repeat>(std::move(action), Repeat::endless);
}

ActionPtr repeat(ActionPtr action, int times) {
    return newAction<Repeat>(std::move(action), std::max(times, 0));
}

}  // namespace engine
