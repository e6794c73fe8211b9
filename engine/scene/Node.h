// A node of the scene tree: place, order, looks, actions, timers and listeners.
//
// A parent owns its children. Any node may be removed in any callback, its own included; it and its whole subtree
// live at least until the end of the frame. Game classes derive from Node, override init(...) and are made by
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

// Names one timer of a node: a member function or a text.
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
    // Places a new child and returns it: title = add(Label::create("Market", font, 40), {320, 1080});
    template <class T>
    T* add(T* child, Vec2 position, int z = 0) {
        child->setPosition(position);
        addChild(child, z);
        return child;
    }
    Node* parent() const { return parentNode; }
    // Its own children in drawing order. Copy the list to change the tree while walking it.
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
    // Whether `node` is a direct child now. Never reads through the pointer, so it may be long gone.
    bool hasChild(const Node* node) const;
    bool isPartOf(const Node& whole) const;  // itself or one of its descendants
    // Nearest ancestor of that class, or null.
    template <class T>
    T* ancestor() const {
        for (Node* node = parentNode; node; node = node->parentNode)
            if (T* found = dynamic_cast<T*>(node)) return found;
        return nullptr;
    }

    // With clean-up all actions, timers and listeners of the subtree end, and its nodes are closed (see onClose);
    // without, they stand still until the node is added again. Harmless without a parent.
    virtual void removeFromParentAndCleanup(bool cleanup);
    void removeFromParent() { removeFromParentAndCleanup(true); }
    // From the parent's side; does not call the child's override above.
    virtual void removeChild(Node* child, bool cleanup = true);
    virtual void removeAllChildrenWithCleanup(bool cleanup);
    void removeAllChildren() { removeAllChildrenWithCleanup(true); }

    int z() const { return zOrder; }
    void setZ(int z);
    int tag() const { return tagNumber; }
    void setTag(int tag) { tagNumber = tag; }
    const std::string& name() const;
    void setName(std::string_view name);

    bool isInScene() const { return isRunning; }  // below the running scene
    Scene* scene();
    // Removed with clean-up, itself or with an ancestor, and in no scene since.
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
    // About the vertical axis, like a card: at 90 degrees only its edge shows.
    float turn() const { return turnAngle; }
    void setTurn(float degrees);

    // Where a child stands in the middle of the node.
    Vec2 middle() const { return contentSize.middle(); }
    Rect boundingBox() const;  // in the parent's space
    Rect worldBox() const;     // in world points
    Affine toParent() const;
    Affine toWorld() const;
    Vec2 toWorld(Vec2 own) const { return toWorld().apply(own); }
    Vec2 toNode(Vec2 world) const { return toWorld().inverse().apply(world); }
    // Whether the point lies on the node's rectangle as it stands now. A node scaled to nothing covers none.
    bool covers(Vec2 world) const;

    // --- looks ---
    bool visible() const { return isShown; }
    void setVisible(bool visible) { isShown = visible; }
    bool visibleInTree() const;  // its own flag and those of all ancestors
    std::uint8_t opacity() const { return ownLooks.a; }
    virtual void setOpacity(std::uint8_t opacity);
    Color3B color() const { return {ownLooks.r, ownLooks.g, ownLooks.b}; }
    virtual void setColor(Color3B color);
    // Colour and opacity stay with a node unless this is on; then its children are drawn multiplied by them.
    virtual void setPassesLooks(bool passes) { passesLooks = passes; }
    bool passesItsLooks() const { return passesLooks; }

    // --- actions ---
    // Never runs a step inside the call. Any number of actions run at once.
    void run(const RefPtr<Action>& action);
    void stopAction(Action* action);
    void stopActionsByTag(int tag);
    void stopAllActions();  // this node's; actions started afterwards run even while it is paused
    int runningActions() const;

    // --- timers ---
    // Interval 0 means every frame. Scheduling an endless timer again only takes the new interval. A second
    // request for a pending one-shot replaces it: the new function is called after the new delay.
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
    // `repeats` + 1 calls, the first after `delay`.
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

    // Holds this node's own actions, timers and touches, not its children's.
    virtual void pause();
    virtual void resume();
    bool paused() const { return isHeld; }

    // --- input ---
    // The listener goes with its node. Topmost first: children before their parent, later siblings before earlier.
    // Keep what it returns only to change the listener later.
    std::shared_ptr<TouchListener> addTouchListener(TouchListener listener);
    void removeTouchListeners();  // except the lasting ones of the node's class
    void addBackKeyListener(std::function<void(EventKeyboard::KeyCode)> released);

    // --- for derived classes ---
    virtual void onEnter() {}                     // now below the running scene; its children follow
    virtual void onEnterTransitionDidFinish() {}  // directly after onEnter of the whole subtree
    virtual void onExit() {}                      // leaves the running scene; its children follow
    // The place to tidy up: called once after the node has been removed with clean-up, itself or with an ancestor. It
    // still has its children, which follow. Not called when a whole scene ends.
    virtual void onClose() {}
    // Draws the node itself between its children of negative and other z.
    virtual void draw(Painter&, const Affine& /*toWorld*/, Color4B /*looks*/) {}
    // Draws the subtree; overridden by nodes that clip.
    virtual void visit(Painter& painter, const Affine& parentToWorld, Color4B parentLooks);
    // Whether a touch at this world point may reach the node's descendants; false outside a clip.
    virtual bool admitsTouch(Vec2) const { return true; }

protected:
    ~Node() override;
    // The node that takes and answers for what the functions above add, look up and remove: a scroll view
    // returns its container here. Null for the node itself.
    virtual Node* childHolder() const { return nullptr; }

    // The running scene's side of the tree.
    void enterScene();
    void finishEntering();
    void leaveScene();
    void endAll();  // actions, timers and listeners of the whole subtree

private:
    void attach(Node& child, int z);
    void detach(Node& child, bool cleanup);
    void parted(bool cleanup);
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

    // What only some nodes have (name, timers, listeners) stands behind one pointer, so that a plain sprite
    // stays small.
    struct Extras;
    Extras& makeExtras();
    std::unique_ptr<Extras> extras;
    Action* firstAction = nullptr;  // of those that run on this node

    // Long names: a local variable of a derived class would hide a shorter one, which the compiler refuses.
    Node* parentNode = nullptr;
    mutable std::vector<Node*> childNodes;  // each holds one reference
    Vec2 positionInParent, anchorPoint, scaling{1, 1};
    Size contentSize;
    float rotationAngle = 0, turnAngle = 0;
    Color4B ownLooks;
    int zOrder = 0;
    int tagNumber = -1;
    std::uint32_t arrivalNumber = 0;  // decides among children of equal z
    mutable Affine localTransform;    // cached toParent()
    mutable bool localStale = false;
    mutable bool childrenUnsorted = false;
    bool isShown = true, isRunning = false, hasEntered = false, passesLooks = false;
    bool isHeld = false, actionsHeld = false, hasClosed = false;
};

// For answers that come late: the function does nothing once its owner is closed or gone.
//     server.ask(whileAlive(this, [this](int answer) { show(answer); }));
template <class Function>
auto whileAlive(Node* owner, Function function) {
    return [weak = WeakPtr<Node>(owner), function = std::move(function)](auto&&... arguments) {
        if (const RefPtr<Node> alive = weak.get(); alive && !alive->isClosed())
            function(std::forward<decltype(arguments)>(arguments)...);
    };
}

}  // namespace engine
