// Actions that move and rotate a node. Moves and rotateBy combine with other changes made meanwhile; all
// others write absolute values.
#include <cmath>

#include "engine/action/TimedAction.h"
#include "engine/app/Stage.h"
#include "engine/scene/Node.h"

namespace engine {

namespace {

enum class Goal { place, way };  // whether a value is a target or relative to the start

class Move : public TimedAction {
public:
    Move(float seconds, Vec2 vector, Goal meaning) : TimedAction(seconds), goal(vector), kind(meaning) {}

protected:
    void start(Node& node) override {
        const Vec2 here = node.position();
        way.set(here, kind == Goal::place ? goal : here + goal);
    }
    void change(Node& node, float part) override {
        way.follow(node.position());
        node.setPosition(way.reach(way.at(part) + detour(part)));
    }
    virtual Vec2 detour(float /*part*/) const { return {}; }

    const Vec2 goal;
    const Goal kind;

private:
    Interpolation<Vec2> way;
};

class Jump final : public Move {
public:
    Jump(float seconds, Vec2 vector, Goal meaning, float top, int count)
        : Move(seconds, vector, meaning), height(top), hops(static_cast<float>(count)) {}

private:
    Vec2 detour(float part) const override {
        const float hop = std::fmod(part * hops, 1.f);
        return {0, 4 * height * hop * (1 - hop)};
    }
    const float height, hops;
};

// A cubic Bézier curve, relative to the node's start position.
class Curve final : public TimedAction {
public:
    Curve(float seconds, Vec2 control1, Vec2 control2, Vec2 end, Goal meaning)
        : TimedAction(seconds), points{control1, control2, end}, kind(meaning) {}

private:
    void start(Node& node) override {
        last = base = node.position();
        const Vec2 zero = kind == Goal::place ? base : Vec2{};
        for (int i = 0; i < 3; ++i) ways[i] = points[i] - zero;
    }
    void change(Node& node, float part) override {
        base += node.position() - last;
        const float rest = 1 - part;
        last = base + ways[0] * (3 * rest * rest * part) + ways[1] * (3 * rest * part * part) +
               ways[2] * (part * part * part);
        node.setPosition(last);
    }
    const Vec2 points[3];
    const Goal kind;
    Vec2 ways[3], base, last;
};

class RotateTo final : public TimedAction {
public:
    RotateTo(float seconds, float degrees) : TimedAction(seconds), goal(degrees) {}

private:
    void start(Node& node) override {
        from = std::fmod(node.rotation(), 360.f);
        turn = goal - from;
        // Subtracted only once, because the target may be several turns away.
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
    void start(Node& node) override { way.set(node.rotation(), node.rotation() + turn); }
    void change(Node& node, float part) override {
        way.follow(node.rotation());
        node.setRotation(way.reach(way.at(part)));
    }
    const float turn;
    Interpolation<float> way;
};

class Turn final : public TimedAction {
public:
    Turn(float seconds, float degrees, Goal meaning) : TimedAction(seconds), goal(degrees), kind(meaning) {}

private:
    void start(Node& node) override {
        from = node.turn();
        to = kind == Goal::place ? goal : from + goal;
    }
    void change(Node& node, float part) override { node.setTurn(between(from, to, part)); }
    const float goal;
    const Goal kind;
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
    float advance(Node& field, float seconds) override {
        if (!target || !target->isInScene()) return seconds;
        const Size window = Stage::windowSize();
        const Rect area = field.toWorld().apply(limits);
        const Vec2 seen = parentToWorld(*target).apply(target->position());
        const auto limited = [](float shift, float low, float high, float room) {
            return std::clamp(shift, std::min(room - high, -low), -low);
        };
        const Vec2 shift{limited(window.width / 2 - seen.x, area.x, area.right(), window.width),
                         limited(window.height / 2 - seen.y, area.y, area.top(), window.height)};
        const Affine outside = parentToWorld(field);
        field.setPosition(outside.inverse().apply(outside.apply(field.position()) + shift));
        return -1;
    }

private:
    const RefPtr<Node> target;
    const Rect limits;
};

}  // namespace

ActionPtr moveTo(float seconds, Vec2 position) {
    return newAction<Move>(seconds, position, Goal::place);
}
ActionPtr moveBy(float seconds, Vec2 way) {
    return newAction<Move>(seconds, way, Goal::way);
}
ActionPtr jumpTo(float seconds, Vec2 position, float height, int hops) {
    return newAction<Jump>(seconds, position, Goal::place, height, hops);
}
ActionPtr jumpBy(float seconds, Vec2 way, float height, int hops) {
    return newAction<Jump>(seconds, way, Goal::way, height, hops);
}
ActionPtr curveTo(float seconds, Vec2 control1, Vec2 control2, Vec2 end) {
    return newAction<Curve>(seconds, control1, control2, end, Goal::place);
}
ActionPtr curveBy(float seconds, Vec2 control1, Vec2 control2, Vec2 end) {
    return newAction<Curve>(seconds, control1, control2, end, Goal::way);
}
ActionPtr rotateTo(float seconds, float degrees) {
    return newAction<RotateTo>(seconds, degrees);
}
ActionPtr rotateBy(float seconds, float degrees) {
    return newAction<RotateBy>(seconds, degrees);
}
ActionPtr turnTo(float seconds, float degrees) {
    return newAction<Turn>(seconds, degrees, Goal::place);
}
ActionPtr turnBy(float seconds, float degrees) {
    return newAction<Turn>(seconds, degrees, Goal::way);
}
ActionPtr follow(Node* target, const Rect& limits) {
    return newAction<Follow>(target, limits);
}

}  // namespace engine
