// A node of the scene tree: position, z-order, appearance, actions, timers and listeners.
//
// A parent owns its children. Any callback may remove any node, even its own; the removed subtree lives at
// least until the end of the frame. Game classes derive from Node, override init(...) and are created by
// `make<T>(...)`. Nodes work without a scene; their actions and timers then wait until they enter one.
#pragma once

#include <cstring>
#include <functional>
#include <limits>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/core/Ref.h"
#include "engine/input/Touch.h"

namespace engine {

class Action;
class Painter;
class Scene;

// Identifies a timer of a node: by member function or by name.
class TimerKey {
public:
    TimerKey(std::string_view text) : value{std::hash<std::string_view>{}(text), ~std::uint64_t{0}} {}
    TimerKey(const char* text) : TimerKey(std::string_view(text)) {}
    template <class T>
    TimerKey(void (T::*function)(float)) {
        static_assert(sizeof(function) <= sizeof(value));
        std::memcpy(value, &function, sizeof(function));
    }
    bool operator==(const TimerKey& o) const { return value[0] == o.value[0] && value[1] == o.value[1]; }

private:
    std::uint64_t value[2] = {0, 0};
};

class Node : public Ref {
public:
    Node();
    static Node* create();
    virtual bool init() { return true; }

    // --- the tree ---
    void addChild(Node* child);  // keeps the child's z and tag
    void addChild(Node* child, int z);
    void addChild(Node* child, int z, int tag);
    void addChild(Node* child, int z, std::string_view name);
    // Adds a child and returns it: title = add(Label::create("Market", font, 40), {320, 1080});
    template <class T>
    T* add(T* child, Vec2 position, int z = 0) {
        child->setPosition(position);
        addChild(child, z);
        return child;
    }
    Node* parent() const { return parentNode; }
    // The direct children in drawing order. Copy the list to change the tree while walking it.
    const std::vector<Node*>& children() const;
    Node* childByTag(int tag) const;  // direct children only; null for negative tags
    Node* childByName(std::string_view name) const;
    template <class T>
    T* child(std::string_view name) const {
        return dynamic_cast<T*>(childByName(name));
    }
    template <class T>
    T* child(int tag) const {
        return dynamic_cast<T*>(childByTag(tag));
    }
    // Whether `node` is a direct child. Never dereferences the pointer, so it may dangle.
    bool hasChild(const Node* node) const;
    bool isPartOf(const Node& whole) const;  // whether this node is `whole` or one of its descendants
    // The nearest ancestor of class T, or null.
    template <class T>
    T* ancestor() const {
        for (Node* node = parentNode; node; node = node->parentNode)
            if (T* found = dynamic_cast<T*>(node)) return found;
        return nullptr;
    }

    // With clean-up all actions, timers and listeners of the subtree end, and its nodes are closed (see
    // onClose); without, they are suspended until the node is added again. Does nothing without a parent.
    virtual void removeFromParentAndCleanup(bool cleanup);
    void removeFromParent() { removeFromParentAndCleanup(true); }
    // Called on the parent. Doesn't call the child's removeFromParentAndCleanup.
    virtual void removeChild(Node* child, bool cleanup = true);
    virtual void removeAllChildrenWithCleanup(bool cleanup);
    void removeAllChildren() { removeAllChildrenWithCleanup(true); }

    int z() const { return zOrder; }
    void setZ(int z);
    int tag() const { return tagNumber; }
    void setTag(int tag) { tagNumber = tag; }
    const std::string& name() const;
    void setName(std::string_view name);

    bool isInScene() const { return isRunning; }  // part of the running scene
    Scene* scene();
    // Whether this node or an ancestor was removed with clean-up, and the node hasn't entered a scene since.
    bool isClosed() const { return hasClosed; }

    // --- place ---
    Vec2 position() const { return positionInParent; }
    void setPosition(Vec2 position);
    void setPosition(float x, float y) { setPosition({x, y}); }
    float x() const { return positionInParent.x; }
    float y() const { return positionInParent.y; }
    void setX(float x) { setPosition({x, positionInParent.y}); }
    void setY(float y) { setPosition({positionInParent.x, y}); }
    Vec2 anchor() const { return anchorPoint; }  // 0..1 of the content size
    virtual void setAnchor(Vec2 anchor);
    void setAnchor(float x, float y) { setAnchor({x, y}); }
    Size size() const { return contentSize; }  // unscaled
    virtual void setSize(Size size);
    float scaleX() const { return scaling.x; }
    float scaleY() const { return scaling.y; }
    float scale() const { return scaling.x; }
    void setScale(float scale) { setScale(scale, scale); }
    virtual void setScale(float x, float y);          // negative mirrors the node with its children
    float rotation() const { return rotationAngle; }  // degrees clockwise, as set, not reduced to one turn
    virtual void setRotation(float degrees);
    // Degrees of rotation about the vertical axis, like turning over a card: at 90 the node is invisible.
    float turn() const { return turnAngle; }
    void setTurn(float degrees);

    // The centre of the node in its own space, for placing a child there.
    Vec2 middle() const { return contentSize.middle(); }
    Rect boundingBox() const;  // in the parent's space
    Rect worldBox() const;     // in world points
    Affine toParent() const;
    Affine toWorld() const;
    Vec2 toWorld(Vec2 own) const { return toWorld().apply(own); }
    Vec2 toNode(Vec2 world) const { return toWorld().inverse().apply(world); }
    // Whether the point lies within the node's transformed rectangle. Always false at scale 0.
    bool covers(Vec2 world) const;

    // --- appearance ---
    bool visible() const { return isShown; }
    void setVisible(bool visible) { isShown = visible; }
    bool visibleInTree() const;  // whether it and all its ancestors are visible
    std::uint8_t opacity() const { return ownTint.a; }
    virtual void setOpacity(std::uint8_t opacity);
    Color3B color() const { return {ownTint.r, ownTint.g, ownTint.b}; }
    virtual void setColor(Color3B color);
    // Whether colour and opacity also apply to the children. Off by default.
    virtual void setTintsChildren(bool on) { tintsChildren = on; }
    bool tintsItsChildren() const { return tintsChildren; }

    // --- actions ---
    // Starts an action, but never runs its first step inside this call. Any number of actions can run at
    // once.
    void run(const RefPtr<Action>& action);
    void stopAction(Action* action);
    void stopActionsByTag(int tag);
    void stopAllActions();  // not the children's; new ones run even while the node is paused
    int runningActions() const;

    // --- timers ---
    // Interval 0 means every frame. Scheduling a repeating timer again only changes its interval. Scheduling
    // a pending one-shot again replaces its function and restarts its delay.
    template <class T>
    void schedule(void (T::*function)(float), float interval = 0) {
        addTimer(function, member(function), interval, endless, interval);
    }
    template <class T>
    void scheduleOnce(void (T::*function)(float), float delay) {
        addTimer(function, member(function), 0, 0, delay);
    }
    void schedule(std::string_view key, std::function<void(float)> function, float interval = 0) {
        addTimer(key, std::move(function), interval, endless, interval);
    }
    void scheduleOnce(std::string_view key, std::function<void(float)> function, float delay) {
        addTimer(key, std::move(function), 0, 0, delay);
    }
    static constexpr int endless = std::numeric_limits<int>::max();
    // Calls the function `repeats` + 1 times, first after `delay`.
    void scheduleTimes(std::string_view key, std::function<void(float)> function, float interval, int repeats,
                       float delay) {
        addTimer(key, std::move(function), interval, repeats, delay);
    }
    void unschedule(const TimerKey& key);
    void unscheduleAll();  // the per-frame update too
    bool isScheduled(const TimerKey& key) const;
    void scheduleUpdate();  // calls update() every frame
    void unscheduleUpdate();
    virtual void update(float) {}

    // Suspends this node's own actions, timers and touches, not those of its children.
    virtual void pause();
    virtual void resume();
    bool paused() const { return isPaused; }

    // --- input ---
    // Removing the node with clean-up removes its touch listeners, except `lasting` ones. They are called
    // topmost first: children before their parent, later siblings before earlier. Keep the result only to
    // change the listener later.
    std::shared_ptr<TouchListener> addTouchListener(TouchListener listener);
    void removeTouchListeners();  // except `lasting` ones
    void addBackKeyListener(std::function<void(EventKeyboard::KeyCode)> released);

    // --- for derived classes ---
    virtual void onEnter() {}                     // has entered the running scene; its children follow
    virtual void onEnterTransitionDidFinish() {}  // directly after onEnter of the whole subtree
    virtual void onExit() {}                      // is leaving the running scene; its children follow
    // For clean-up: called once after the node has been removed with clean-up, itself or with an ancestor.
    // Its children are still attached and are closed next. Not called when a whole scene ends.
    virtual void onClose() {}
    // Draws the node itself, after its children of negative z and before the others.
    virtual void draw(Painter&, const Affine& /*toWorld*/, Color4B /*tint*/) {}
    // Draws the subtree; overridden by nodes that clip.
    virtual void visit(Painter& painter, const Affine& parentToWorld, Color4B parentTint);
    // Whether a touch at this world point may reach the node's descendants; false outside a clip.
    virtual bool admitsTouch(Vec2) const { return true; }

protected:
    ~Node() override;
    // The node whose children addChild, childByName, removeChild and so on manage: a scroll view returns its
    // container. Null means this node itself.
    virtual Node* childHolder() const { return nullptr; }

    // Called when the subtree enters or leaves the running scene.
    void enterScene();
    void finishEntering();
    void leaveScene();
    void endAll();  // ends the actions, timers and listeners of the whole subtree

private:
    void attach(Node& child, int z);
    void detach(Node& child, bool cleanup);
    void finishDetaching(bool cleanup);
    void closeAll();
    template <class Visitor>
    void forEachChild(Visitor visitor);
    template <class T>
    std::function<void(float)> member(void (T::*function)(float)) {
        return [this, function](float seconds) { (static_cast<T*>(this)->*function)(seconds); };
    }
    void addTimer(const TimerKey& key, std::function<void(float)> function, float interval, int repeats,
                  float delay);

    friend class Scheduler;
    friend class ActionRunner;
    friend class TouchDispatcher;

    // Rarely used members (name, timers, listeners), kept behind one pointer so that a plain sprite stays
    // small.
    struct Extras;
    Extras& makeExtras();
    std::unique_ptr<Extras> extras;
    Action* firstAction = nullptr;  // head of the list of actions on this node

    // Long names, because a local variable of a derived class that shadows a member is a compiler error.
    Node* parentNode = nullptr;
    mutable std::vector<Node*> childNodes;  // each holds one reference
    Vec2 positionInParent, anchorPoint, scaling{1, 1};
    Size contentSize;
    float rotationAngle = 0, turnAngle = 0;
    Color4B ownTint;
    int zOrder = 0;
    int tagNumber = -1;
    std::uint32_t arrivalNumber = 0;  // orders children of equal z
    mutable Affine localTransform;    // cached toParent()
    mutable bool localStale = false;
    mutable bool childrenUnsorted = false;
    bool isShown = true, isRunning = false, hasEntered = false, tintsChildren = false;
    bool isPaused = false, actionsPaused = false, hasClosed = false;
};

// For asynchronous callbacks: the function does nothing once its owner is closed or destroyed.
//     server.ask(whileAlive(this, [this](int answer) { show(answer); }));
template <class Function>
auto whileAlive(Node* owner, Function function) {
    return [weak = WeakPtr<Node>(owner), function = std::move(function)](auto&&... arguments) {
        if (const RefPtr<Node> alive = weak.get(); alive && !alive->isClosed())
            function(std::forward<decltype(arguments)>(arguments)...);
    };
}

}  // namespace engine
