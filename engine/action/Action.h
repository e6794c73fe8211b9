// Timed changes (tweens) of a node, which can be combined:
//
//     coin->run(sequence(delay(0.2f), together(moveTo(0.5f, bar), scaleTo(0.5f, 0.4f)), call(pay),
//     removeSelf()));
//
// Start values are read when a step begins. Moves, jumps, curves and rotateBy combine with other changes made
// meanwhile; all other actions write absolute values. Node::run only registers the action, which first
// changes the node in the next frame. A finished action can be run again without allocation, on one node at a
// time. If a step ends within a frame, the rest of the frame's time is passed to the next step.
#pragma once

#include <functional>
#include <initializer_list>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/core/Ref.h"

namespace engine {

class Node;

class Action : public Ref {
public:
    int tag() const { return tagNumber; }
    void setTag(int tag) { tagNumber = tag; }

    // For ActionRunner and composed actions. `begin` reads the start values; `advance` returns the unused
    // part of `seconds`, or a negative number while the action still runs.
    virtual void begin(Node& target) = 0;
    virtual float advance(Node& target, float seconds) = 0;

protected:
    Action() = default;

private:
    friend class ActionRunner;
    int tagNumber = -1;
    int slot = -1;  // index in the runner's list while running
    bool begun = false;
    Node* owner = nullptr;  // null unless the action is running
    Action* nextOfNode = nullptr;
    Action* previousOfNode = nullptr;
};
using ActionPtr = RefPtr<Action>;

ActionPtr delay(float seconds);
ActionPtr call(std::function<void()> function);
ActionPtr removeSelf(bool cleanup = true);  // calls the node's removeFromParentAndCleanup
ActionPtr show();
ActionPtr hide();

ActionPtr sequence(std::vector<ActionPtr> steps);
ActionPtr together(std::vector<ActionPtr> actions);
template <class... More>
ActionPtr sequence(ActionPtr first, More... more) {
    return sequence(std::vector<ActionPtr>{std::move(first), std::move(more)...});
}
template <class... More>
ActionPtr together(ActionPtr first, More... more) {
    return together(std::vector<ActionPtr>{std::move(first), std::move(more)...});
}
ActionPtr forever(ActionPtr action);
ActionPtr repeat(ActionPtr action, int times);

ActionPtr moveTo(float seconds, Vec2 position);
ActionPtr moveBy(float seconds, Vec2 offset);
ActionPtr scaleTo(float seconds, float scale);
ActionPtr scaleTo(float seconds, float x, float y);
ActionPtr scaleBy(float seconds, float factor);
// A rotation by more than 180 degrees is shortened by one full turn: 270 clockwise becomes 90 anticlockwise.
ActionPtr rotateTo(float seconds, float degrees);
ActionPtr rotateBy(float seconds, float degrees);
ActionPtr fadeTo(float seconds, std::uint8_t opacity);
ActionPtr fadeIn(float seconds);
ActionPtr fadeOut(float seconds);
ActionPtr tintTo(float seconds, Color3B color);
ActionPtr curveTo(float seconds, Vec2 control1, Vec2 control2, Vec2 end);  // a cubic Bézier curve
ActionPtr curveBy(float seconds, Vec2 control1, Vec2 control2, Vec2 end);  // relative to the start position
ActionPtr jumpTo(float seconds, Vec2 position, float height, int hops);
ActionPtr jumpBy(float seconds, Vec2 offset, float height, int hops);
ActionPtr turnTo(float seconds, float degrees);  // turns the node about its vertical axis, like a card
ActionPtr turnBy(float seconds, float degrees);
// Only for a ProgressBar.
ActionPtr progressTo(float seconds, float percentage);
ActionPtr progressFromTo(float seconds, float from, float to);
// Scrolls the node that runs this action, so that `target`, one of its descendants, stays in the middle of
// the window. Shows nothing outside `limits`, in the scrolled node's coordinates. Ends when the target leaves
// the scene.
ActionPtr follow(Node* target, const Rect& limits);

// Sets the easing of a timed action and returns the action. Instant and composed actions can't be eased.
ActionPtr easeOut(ActionPtr timed, float rate);  // t^(1/rate)
ActionPtr easeIn(ActionPtr timed, float rate);   // t^rate
ActionPtr easeSineIn(ActionPtr timed);           // 1 - cos(t pi/2)
ActionPtr easeBackIn(ActionPtr timed);
ActionPtr easeBackOut(ActionPtr timed);
ActionPtr easeCubicOut(ActionPtr timed);

}  // namespace engine
