// Actions that move and rotate a node. Moves, jumps, curves and rotateBy combine with other changes made
// meanwhile; all others write absolute values.
#include <cmath>

#include "engine/action/TimedAction.h"
#include "engine/app/Stage.h"
#include "engine/scene/Node.h"

namespace engine {

namespace {

// Whether a given value is the end value or is added to the start value.
enum class Meaning { target, offset };

class Move : public TimedAction {
public:
    Move(float seconds, Vec2 given, Meaning ofValue) : TimedAction(seconds), value(given), meaning(ofValue) {}

protected:
    void start(Node& node) override {
        const Vec2 here = node.position();
        path.set(here, meaning == Meaning::target ? value : here + value);
    }
    void change(Node& node, float part) override {
        path.addOtherChanges(node.position());
        node.setPosition(path.record(path.at(part) + detour(part)));
    }
    virtual Vec2 detour(float /*part*/) const { return {}; }

    const Vec2 value;
    const Meaning meaning;

private:
    Interpolation<Vec2> path;
};

class Jump final : public Move {
public:
    Jump(float seconds, Vec2 given, Meaning ofValue, float top, int count)
        : Move(seconds, given, ofValue), height(top), hops(static_cast<float>(count)) {}

private:
    Vec2 detour(float part) const override {
        const float hop = std::fmod(part * hops, 1.f);
        return {0, 4 * height * hop * (1 - hop)};
    }
    const float height, hops;
};

// A cubic Bézier curve that begins at the node's position.
class Curve final : public TimedAction {
public:
    Curve(float seconds, Vec2 control1, Vec2 control2, Vec2 end, Meaning ofPoints)
        : TimedAction(seconds), points{control1, control2, end}, meaning(ofPoints) {}

private:
    void start(Node& node) override {
        last = base = node.position();
        const Vec2 origin = meaning == Meaning::target ? base : Vec2{};
        for (int i = 0; i < 3; ++i) offsets[i] = points[i] - origin;
    }
    void change(Node& node, float part) override {
        base += node.position() - last;
        const float rest = 1 - part;
        last = base + offsets[0] * (3 * rest * rest * part) + offsets[1] * (3 * rest * part * part) +
               offsets[2] * (part * part * part);
        node.setPosition(last);
    }
    const Vec2 points[3];
    const Meaning meaning;
    Vec2 offsets[3];  // `points` relative to the start position
    Vec2 base;        // the start position, shifted by other changes made meanwhile
    Vec2 last;        // the position after the last frame
};

class RotateTo final : public TimedAction {
public:
    RotateTo(float seconds, float degrees) : TimedAction(seconds), goal(degrees) {}

private:
    void start(Node& node) override {
        from = std::fmod(node.rotation(), 360.f);
        turn = goal - from;
        // Corrected by only one turn, because the caller may ask for several turns.
        if (turn > 180) turn -= 360;
        if (turn < -180) turn += 360;
    }
    void change(Node& node, float part) override { node.setRotation(from + turn * part); }
    const float goal;
    float from = 0, turn = 0;
};

class RotateBy final : public TimedAction {
public:
    RotateBy(float seconds, float degrees) : TimedAction(seconds), turn(degrees) {}

private:
    void start(Node& node) override { path.set(node.rotation(), node.rotation() + turn); }
    void change(Node& node, float part) override {
        path.addOtherChanges(node.rotation());
        node.setRotation(path.record(path.at(part)));
    }
    const float turn;
    Interpolation<float> path;
};

// Rotates a node about its vertical axis, like a card that is turned over.
class Turn final : public TimedAction {
public:
    Turn(float seconds, float degrees, Meaning ofValue)
        : TimedAction(seconds), value(degrees), meaning(ofValue) {}

private:
    void start(Node& node) override {
        from = node.turn();
        to = meaning == Meaning::target ? value : from + value;
    }
    void change(Node& node, float part) override { node.setTurn(between(from, to, part)); }
    const float value;
    const Meaning meaning;
    float from = 0, to = 0;
};

// The transform from the node's parent to the world.
Affine parentToWorld(const Node& node) {
    return node.parent() ? node.parent()->toWorld() : Affine{};
}

// Scrolls a node so that one of its descendants stays in the middle of the window.
class Follow final : public Action {
public:
    Follow(Node* followed, const Rect& shown) : target(followed), limits(shown) {}
    void begin(Node&) override {}
    float advance(Node& scrolled, float seconds) override {
        if (!target || !target->isInScene()) return seconds;
        const Size window = Stage::windowSize();
        const Rect area = scrolled.toWorld().apply(limits);
        const Vec2 targetPlace = parentToWorld(*target).apply(target->position());
        const auto limited = [](float shift, float low, float high, float windowLength) {
            return std::clamp(shift, std::min(windowLength - high, -low), -low);
        };
        const Vec2 shift{limited(window.width / 2 - targetPlace.x, area.x, area.right(), window.width),
                         limited(window.height / 2 - targetPlace.y, area.y, area.top(), window.height)};
        const Affine toWorld = parentToWorld(scrolled);
        scrolled.setPosition(toWorld.inverse().apply(toWorld.apply(scrolled.position()) + shift));
        return -1;
    }

private:
    const RefPtr<Node> target;
    const Rect limits;
};

}  // namespace

ActionPtr moveTo(float seconds, Vec2 position) {
    return newAction<Move>(seconds, position, Meaning::target);
}
ActionPtr moveBy(float seconds, Vec2 offset) {
    return newAction<Move>(seconds, offset, Meaning::offset);
}
ActionPtr jumpTo(float seconds, Vec2 position, float height, int hops) {
    return newAction<Jump>(seconds, position, Meaning::target, height, hops);
}
ActionPtr jumpBy(float seconds, Vec2 offset, float height, int hops) {
    return newAction<Jump>(seconds, offset, Meaning::offset, height, hops);
}
ActionPtr curveTo(float seconds, Vec2 control1, Vec2 control2, Vec2 end) {
    return newAction<Curve>(seconds, control1, control2, end, Meaning::target);
}
ActionPtr curveBy(float seconds, Vec2 control1, Vec2 control2, Vec2 end) {
    return newAction<Curve>(seconds, control1, control2, end, Meaning::offset);
}
ActionPtr rotateTo(float seconds, float degrees) {
    return newAction<RotateTo>(seconds, degrees);
}
ActionPtr rotateBy(float seconds, float degrees) {
    return newAction<RotateBy>(seconds, degrees);
}
ActionPtr turnTo(float seconds, float degrees) {
    return newAction<Turn>(seconds, degrees, Meaning::target);
}
ActionPtr turnBy(float seconds, float degrees) {
    return newAction<Turn>(seconds, degrees, Meaning::offset);
}
ActionPtr follow(Node* target, const Rect& limits) {
    return newAction<Follow>(target, limits);
}

}  // namespace engine
