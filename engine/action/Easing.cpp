#include <cassert>
#include <cmath>

#include "engine/action/TimedAction.h"

namespace engine {

namespace {

constexpr float overshoot = 1.70158f;  // easeBackIn and easeBackOut overshoot by 10%

ActionPtr eased(ActionPtr action, TimedAction::Easing function, float rate = 0) {
    const auto timed = dynamic_cast<TimedAction*>(action.get());
    assert(timed && "only timed actions can be eased");
    if (timed) timed->ease(function, rate);
    return action;
}

float backIn(float t) {
    return t * t * ((overshoot + 1) * t - overshoot);
}

}  // namespace

ActionPtr easeOut(ActionPtr timed, float rate) {
    return eased(std::move(timed), [](float t, float r) { return std::pow(t, 1 / r); }, rate);
}

ActionPtr easeIn(ActionPtr timed, float rate) {
    return eased(std::move(timed), [](float t, float r) { return std::pow(t, r); }, rate);
}

ActionPtr easeSineIn(ActionPtr timed) {
    return eased(std::move(timed), [](float t, float) { return 1 - std::cos(t * 1.5707963f); });
}

ActionPtr easeBackIn(ActionPtr timed) {
    return eased(std::move(timed), [](float t, float) { return backIn(t); });
}

ActionPtr easeBackOut(ActionPtr timed) {
    return eased(std::move(timed), [](float t, float) { return 1 - backIn(1 - t); });
}

ActionPtr easeCubicOut(ActionPtr timed) {
    return eased(std::move(timed), [](float t, float) { return 1 - (1 - t) * (1 - t) * (1 - t); });
}

}  // namespace engine
