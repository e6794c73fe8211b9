#include <cassert>
#include <optional>

#include "engine/action/TimedAction.h"
#include "engine/scene/ProgressBar.h"

namespace engine {

namespace {

class Progress final : public TimedAction {
public:
    Progress(float seconds, std::optional<float> first, float last)
        : TimedAction(seconds), givenStart(first), to(last) {}

private:
    void start(Node& node) override {
        bar = dynamic_cast<ProgressBar*>(&node);
        assert(bar && "progress runs on progress bars");
        if (bar) from = givenStart.value_or(bar->percentage());
    }
    void change(Node&, float part) override {
        if (bar) bar->setPercentage(between(from, to, part));
    }
    const std::optional<float> givenStart;  // empty: starts at the bar's current percentage
    const float to;
    float from = 0;
    ProgressBar* bar = nullptr;  // the action's node; null if that isn't a progress bar
};

}  // namespace

ActionPtr progressTo(float seconds, float percentage) {
    return newAction<Progress>(seconds, std::nullopt, percentage);
}
ActionPtr progressFromTo(float seconds, float from, float to) {
    return newAction<Progress>(seconds, from, to);
}

}  // namespace engine
