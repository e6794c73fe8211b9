// A window on a larger container that is dragged, flung and zoomed with two fingers. What is added to it goes into
// the container. How it feels stands as numbers at the top of ScrollView.cpp.
//
// One that goes up and down and ends with the safe area shows its content as far as the edge of the window; scrolled to
// the end, the content still rests within the safe area.
//
// A hidden scroll view takes no touches. Of several inside one another the finger drags one: a sideways drag the
// one that goes sideways, when the inner one lets touches through (setSwallowsTouches(false)).
#pragma once

#include "engine/core/Delegate.h"
#include "engine/scene/Node.h"

namespace engine {

class ScrollView;

class ScrollViewDelegate {
public:
    virtual ~ScrollViewDelegate() = default;
    virtual void scrollViewDidScroll(ScrollView*) {}          // after every scroll or zoom, also by code
    virtual void scrollViewDidScrollFinished(ScrollView*) {}  // at rest after a drag or fling
};

class ScrollView : public Node {
public:
    enum class Direction : std::uint8_t { horizontal, vertical, both };

    ScrollView();
    static ScrollView* create(Size view, Node* container = nullptr);
    bool init(Size view, Node* container);

    Node* container() const { return held.get(); }
    void setContainerSize(Size size) { held->setSize(size); }
    Size containerSize() const { return held->size(); }  // unscaled
    void setDirection(Direction way) { direction = way; }
    void setBouncing(bool on) { bouncing = on; }
    void setClipping(bool on) { clipping = on; }
    void setTouchEnabled(bool on);
    void setSwallowsTouches(bool on) { touches->swallows = on; }
    void setDelegate(Delegate<ScrollViewDelegate> receiver) { delegate = std::move(receiver); }

    // The container's position. With bouncing off every offset is limited. Content that is smaller than the view
    // rests at its left and top.
    Vec2 offset() const { return held->position(); }
    void setOffset(Vec2 offset);
    void moveOffset(Vec2 offset, float seconds = 0.2f);  // goes on while the view is paused
    Vec2 minimumOffset() const;
    Vec2 maximumOffset() const { return {0, 0}; }
    virtual Vec2 limited(Vec2 offset) const;
    void showStart() { setOffset({0, minimumOffset().y}); }  // top left
    bool isMoving() const;                                   // dragged, flung or on its way back from an edge

    float zoom() const { return held->scale(); }
    void setZoom(float zoom);                  // about the container's origin, between the limits
    void moveZoom(float zoom, float seconds);  // about the middle of the view
    void setZoomLimits(float smallest, float largest);
    bool zooms() const { return smallest < largest; }
    void scrollByWheel(float turns);                     // positive: towards the top or left
    void setWheelStep(float part) { wheelStep = part; }  // of the view, for one turn
    bool goesUpAndDown() const { return direction != Direction::horizontal && minimumOffset().y < 0; }

    // Neither jumps nor flings afterwards; called before pause() and resume().
    void forgetTouches();

    void onEnter() override;
    void update(float seconds) override;
    void visit(Painter& painter, const Affine& parentToWorld, Color4B parentLooks) override;
    bool admitsTouch(Vec2 world) const override { return !clipping || shows(world); }

protected:
    ~ScrollView() override;
    Node* childHolder() const override { return held.get(); }
    // For what lies in the view: a finger landed; it left, as a tap or after a drag.
    virtual void pressed(Vec2 /*world*/) {}
    virtual void released(bool /*tap*/) {}
    virtual void didScroll();

    Direction direction = Direction::both;
    float overhang = 0;  // below its own lower edge, in its own points

private:
    struct Motion;
    void reachEdge();
    Rect shownArea() const { return {0, -overhang, size().width, size().height + overhang}; }
    bool shows(Vec2 world) const;
    void listen();
    bool fingerLands(Touch* touch);
    void fingerMoves(Touch* touch);
    bool startsDrag(Touch* touch);
    void fingerLeaves(Touch* touch, bool lifted);
    void takeGrip();
    void place(Vec2 offset);
    void zoomAboutMiddle(float zoom);
    void stopMoving();
    void comeToRest();

    RefPtr<Node> held;
    std::shared_ptr<TouchListener> touches;
    std::unique_ptr<Motion> motion;
    Delegate<ScrollViewDelegate> delegate;
    bool bouncing = true, clipping = true, touchEnabled = true;
    float smallest = 1, largest = 1, wheelStep = 0.15f;
};

}  // namespace engine
