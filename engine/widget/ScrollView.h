// A window on a larger container that is dragged, flung and zoomed. What is added to it goes into the
// container.
#pragma once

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
    enum class Direction : uint8_t { horizontal, vertical, both };

    ScrollView();
    static ScrollView* create(Size view, Node* container = nullptr);
    using Node::init;
    virtual bool init(Size view, Node* container);

    Node* container() const { return held.get(); }
    void setContainerSize(Size size);
    Size containerSize() const;
    Size viewSize() const { return size(); }
    void setDirection(Direction way) { direction = way; }
    void setBouncing(bool on) { bouncing = on; }
    void setClipping(bool on) { clipping = on; }
    void setTouchEnabled(bool on) { touchEnabled = on; }
    void setSwallowsTouches(bool on);
    void setDelegate(ScrollViewDelegate* receiver) { delegate = receiver; }

    // The container's position. With bouncing off every offset is limited.
    Vec2 offset() const;
    void setOffset(Vec2 offset);
    void moveOffset(Vec2 offset, float seconds = 0.2f);
    Vec2 minimumOffset() const;
    Vec2 maximumOffset() const { return {0, 0}; }
    bool isDragging() const { return dragging; }
    bool isMoved() const { return moved; }

    float zoom() const;
    void setZoom(float zoom);  // about the container's origin
    void moveZoom(float zoom, float seconds);
    void setZoomLimits(float smallest, float largest);

    // Neither jumps nor flings afterwards; called before pause() and resume().
    void forgetTouches();

    // Children live in the container.
    using Node::addChild;
    void removeChild(Node* child, bool cleanup = true) override;
    void removeAllChildrenWithCleanup(bool cleanup) override;
    void update(float seconds) override;
    void visit(Painter& painter, const Affine& parentToWorld, Color4B parentLooks) override;
    bool admitsTouch(Vec2 world) const override;

protected:
    ~ScrollView() override;
    virtual void didScroll();

    RefPtr<Node> held;
    ScrollViewDelegate* delegate = nullptr;
    Direction direction = Direction::both;
    bool bouncing = true, clipping = true, touchEnabled = true, dragging = false, moved = false;

private:
    struct Motion;
    std::unique_ptr<Motion> motion;
    float smallest = 1, largest = 1;
};

}  // namespace engine
