// Actions that change size, colour and opacity. They write absolute values, so if several change the same
// property of a node, only the one started last has an effect.
#include <cmath>

#include "engine/action/TimedAction.h"
#include "engine/scene/Node.h"

namespace engine {

namespace {

// Interpolates a colour channel. The result is clamped, because easing may overshoot.
std::uint8_t channelBetween(std::uint8_t from, std::uint8_t to, float part) {
    const float value = between(static_cast<float>(from), static_cast<float>(to), part);
    return static_cast<std::uint8_t>(std::clamp(std::lround(value), 0L, 255L));
}

class Scale final : public TimedAction {
public:
    enum class Meaning { target, factor };
    Scale(float seconds, Vec2 given, Meaning ofValue)
        : TimedAction(seconds), value(given), meaning(ofValue) {}

private:
    void start(Node& node) override {
        from = {node.scaleX(), node.scaleY()};
        to = meaning == Meaning::target ? value : Vec2{from.x * value.x, from.y * value.y};
    }
    void change(Node& node, float part) override {
        const Vec2 scale = between(from, to, part);
        node.setScale(scale.x, scale.y);
    }
    const Vec2 value;
    const Meaning meaning;
    Vec2 from, to;
};

class Fade final : public TimedAction {
public:
    Fade(float seconds, std::uint8_t opacity) : TimedAction(seconds), goal(opacity) {}

private:
    void start(Node& node) override { from = node.opacity(); }
    void change(Node& node, float part) override { node.setOpacity(channelBetween(from, goal, part)); }
    const std::uint8_t goal;
    std::uint8_t from = 0;
};

class Tint final : public TimedAction {
public:
    Tint(float seconds, Color3B color) : TimedAction(seconds), goal(color) {}

private:
    void start(Node& node) override { from = node.color(); }
    void change(Node& node, float part) override {
        node.setColor({channelBetween(from.r, goal.r, part), channelBetween(from.g, goal.g, part),
                       channelBetween(from.b, goal.b, part)});
    }
    const Color3B goal;
    Color3B from;
};

}  // namespace

ActionPtr scaleTo(float seconds, float scale) {
    return scaleTo(seconds, scale, scale);
}
ActionPtr scaleTo(float seconds, float x, float y) {
    return newAction<Scale>(seconds, Vec2{x, y}, Scale::Meaning::target);
}
ActionPtr scaleBy(float seconds, float factor) {
    return newAction<Scale>(seconds, Vec2{factor, factor}, Scale::Meaning::factor);
}
ActionPtr fadeTo(float seconds, std::uint8_t opacity) {
    return newAction<Fade>(seconds, opacity);
}
ActionPtr fadeIn(float seconds) {
    return fadeTo(seconds, 255);
}
ActionPtr fadeOut(float seconds) {
    return fadeTo(seconds, 0);
}
ActionPtr tintTo(float seconds, Color3B color) {
    return newAction<Tint>(seconds, color);
}

}  // namespace engine
