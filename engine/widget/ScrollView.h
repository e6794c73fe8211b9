// A view on a larger container that can be dragged, flung and zoomed with two fingers. Children are added to
// the container. The tuning constants are at the top of ScrollView.cpp.
//
// A view that scrolls vertically and ends at the safe area draws its content down to the edge of the window;
// scrolled to the end, the content still stops at the safe area.
//
// A hidden scroll view takes no touches. In nested views a finger drags only one: a sideways drag goes to the
// horizontal one if the inner view lets touches through (setSwallowsTouches(false)).
#pragma once

#include "engine/core/Delegate.h"
#include "engine/scene/Node.h"

namespace engine {

class ScrollView;

class ScrollViewDelegate {
public:
    virtual ~ScrollViewDelegate() = default;
    virtual void scrollViewDidScroll(ScrollView*) {}          // after every scroll or zoom, also by code
    virtual void scrollViewDidScrollFinished(ScrollView*) {}  // at rest after a drag, fling or wheel turn
};

class ScrollView : public Node {
public:
    enum class Direction : std::uint8_t { horizontal, vertical, both };
    // Share of the window's width that a finger may move and still tap.
    static constexpr float tapRoom = 0.022f;

    ScrollView();
    static ScrollView* create(Size view, Node* container = nullptr);
    bool init(Size view, Node* container);

    Node* container() const { return containerNode.get(); }
    void setContainerSize(Size size) { containerNode->setSize(size); }
    Size containerSize() const { return containerNode->size(); }  // unscaled
    void setDirection(Direction way) { direction = way; }
    void setBouncing(bool on) { bouncing = on; }
    void setClipping(bool on) { clipping = on; }
    void setTouchEnabled(bool on);
    void setSwallowsTouches(bool on) { touchListener->swallows = on; }
    void setDelegate(Delegate<ScrollViewDelegate> receiver) { delegate = std::move(receiver); }

    // The position of the container's lower left in the view. With bouncing off it is always clamped. Content
    // smaller than the view is aligned to the top left.
    Vec2 offset() const { return containerNode->position(); }
    void setOffset(Vec2 offset);
    void moveOffset(Vec2 offset, float seconds = 0.2f);  // goes on while the view is paused
    Vec2 minimumOffset() const;
    Vec2 maximumOffset() const { return {0, 0}; }
    virtual Vec2 limited(Vec2 offset) const;                     // the nearest offset within the edges
    void scrollToStart() { setOffset({0, minimumOffset().y}); }  // top left
    bool isMoving() const;  // dragged, flung or springing back from an edge

    float zoom() const { return containerNode->scale(); }
    void setZoom(float zoom);                  // about the container's origin; clamped
    void moveZoom(float zoom, float seconds);  // about the middle of the view
    void setZoomLimits(float minZoom, float maxZoom);
    bool zooms() const { return minZoom < maxZoom; }
    void scrollByWheel(float turns);                     // positive: towards the top or left
    void setWheelStep(float part) { wheelStep = part; }  // share of the view for one turn
    bool scrollsVertically() const { return direction != Direction::horizontal && minimumOffset().y < 0; }

    // Ends all drags without a jump or fling; call it before pause() and resume().
    void forgetTouches();

    void onEnter() override;
    void update(float seconds) override;
    void visit(Painter& painter, const Affine& parentToWorld, Color4B parentTint) override;
    bool admitsTouch(Vec2 world) const override { return !clipping || shows(world); }

protected:
    ~ScrollView() override;
    Node* childHolder() const override { return containerNode.get(); }
    // For derived classes: called when the first finger touches the view and when the last one leaves.
    virtual void pressed(Vec2 /*world*/) {}
    virtual void released(bool /*tap*/) {}
    virtual void didScroll();

    Direction direction = Direction::both;
    float overhang = 0;  // how far content is drawn below the lower edge, in the view's points

private:
    struct Motion;
    void updateOverhang();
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

    RefPtr<Node> containerNode;
    std::shared_ptr<TouchListener> touchListener;
    std::unique_ptr<Motion> motion;
    Delegate<ScrollViewDelegate> delegate;
    bool bouncing = true, clipping = true, touchEnabled = true;
    float minZoom = 1, maxZoom = 1, wheelStep = 0.15f;
};

}  // namespace engine
