#include "engine/scene/Node.h"

#include <cassert>

#include "engine/action/ActionRunner.h"
#include "engine/scene/NodeExtras.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Scheduler.h"

namespace engine {

Node::Node() = default;

Node::~Node() {
    ActionRunner::stopAll(*this);
    Scheduler::removeAll(*this);
    for (Node* child : childNodes) {
        child->parentNode = nullptr;
        child->release();
    }
}

Node* Node::create() {
    return make<Node>();
}

Node::Extras& Node::makeExtras() {
    if (!extras) extras = std::make_unique<Extras>();
    return *extras;
}

// --- the tree ---

void Node::addChild(Node* child) {
    if (child) addChild(child, child->zOrder);
}

void Node::addChild(Node* child, int z) {
    assert(child);
    if (!child) return;
    if (Node* holder = childHolder()) return holder->addChild(child, z);
    attach(*child, z);
}

void Node::addChild(Node* child, int z, int tag) {
    if (child) child->setTag(tag);
    addChild(child, z);
}

void Node::addChild(Node* child, int z, std::string_view name) {
    if (child) child->setName(name);
    addChild(child, z);
}

void Node::attach(Node& child, int z) {
    for (const Node* node = this; node; node = node->parentNode) {
        assert(node != &child && "a node can't stand below itself");
        if (node == &child) return;
    }
    const RefPtr<Node> alive(&child);
    if (child.parentNode) child.parentNode->detach(child, false);
    if (child.parentNode) return;  // a callback of detach has already moved it elsewhere

    static std::uint32_t arrivals = 0;
    child.zOrder = z;
    child.arrivalNumber = ++arrivals;
    child.parentNode = this;
    child.retain();
    if (!childNodes.empty() && childNodes.back()->zOrder > z) childrenUnsorted = true;
    childNodes.push_back(&child);
    if (isRunning) {
        child.enterScene();
        child.finishEntering();
    }
}

void Node::detach(Node& child, bool cleanup) {
    const auto found = std::find(childNodes.begin(), childNodes.end(), &child);
    if (found == childNodes.end()) return;
    childNodes.erase(found);
    child.parentNode = nullptr;
    ReleasePool::add(&child);
    child.finishDetaching(cleanup);
}

// A callback may already have added the node elsewhere; then it isn't cleaned up.
void Node::finishDetaching(bool cleanup) {
    if (!parentNode) leaveScene();
    if (parentNode || !cleanup) return;
    endAll();
    closeAll();
}

const std::vector<Node*>& Node::children() const {
    if (childrenUnsorted) {
        std::sort(childNodes.begin(), childNodes.end(), [](const Node* a, const Node* b) {
            return a->zOrder != b->zOrder ? a->zOrder < b->zOrder : a->arrivalNumber < b->arrivalNumber;
        });
        childrenUnsorted = false;
    }
    return childNodes;
}

Node* Node::childByTag(int tag) const {
    if (const Node* holder = childHolder()) return holder->childByTag(tag);
    if (tag < 0) return nullptr;
    for (Node* child : children())
        if (child->tagNumber == tag) return child;
    return nullptr;
}

Node* Node::childByName(std::string_view name) const {
    if (const Node* holder = childHolder()) return holder->childByName(name);
    for (Node* child : children())
        if (child->name() == name) return child;
    return nullptr;
}

bool Node::isPartOf(const Node& whole) const {
    const Node* holder = this;
    while (holder && holder != &whole) holder = holder->parentNode;
    return holder;
}

bool Node::hasChild(const Node* node) const {
    if (const Node* holder = childHolder()) return holder->hasChild(node);
    return node && std::find(childNodes.begin(), childNodes.end(), node) != childNodes.end();
}

void Node::removeFromParentAndCleanup(bool cleanup) {
    if (parentNode) return parentNode->detach(*this, cleanup);
    if (cleanup && !isRunning) closeAll();
}

void Node::removeChild(Node* child, bool cleanup) {
    if (Node* holder = childHolder()) return holder->removeChild(child, cleanup);
    if (hasChild(child)) detach(*child, cleanup);
}

void Node::removeAllChildrenWithCleanup(bool cleanup) {
    if (Node* holder = childHolder()) return holder->removeAllChildrenWithCleanup(cleanup);
    const std::vector<Node*> all = std::exchange(childNodes, {});
    for (Node* child : all) {
        child->parentNode = nullptr;
        ReleasePool::add(child);
    }
    for (Node* child : all) child->finishDetaching(cleanup);
}

void Node::setZ(int z) {
    if (zOrder == z) return;
    zOrder = z;
    if (parentNode) parentNode->childrenUnsorted = true;
}

const std::string& Node::name() const {
    static const std::string none;
    return extras ? extras->name : none;
}

void Node::setName(std::string_view name) {
    if (extras || !name.empty()) makeExtras().name = name;
}

Scene* Node::scene() {
    Node* root = this;
    while (root->parentNode) root = root->parentNode;
    return dynamic_cast<Scene*>(root);
}

// Safe against changes by the visitor: skips children removed meanwhile, doesn't visit new ones.
template <class Visitor>
void Node::forEachChild(Visitor visitor) {
    if (childNodes.empty()) return;
    const std::vector<Node*>& sorted = children();
    const std::vector<RefPtr<Node>> snapshot(sorted.begin(), sorted.end());
    for (const RefPtr<Node>& child : snapshot)
        if (child->parentNode == this) visitor(*child);
}

void Node::enterScene() {
    if (isRunning) return;
    isRunning = true;
    hasClosed = false;
    onEnter();
    forEachChild([this](Node& child) {
        if (isRunning) child.enterScene();
    });
}

void Node::finishEntering() {
    forEachChild([](Node& child) { child.finishEntering(); });
    if (!isRunning || hasEntered) return;
    hasEntered = true;
    onEnterTransitionDidFinish();
}

void Node::leaveScene() {
    if (!isRunning) return;
    isRunning = hasEntered = false;
    onExit();
    forEachChild([this](Node& child) {
        if (!isRunning) child.leaveScene();
    });
}

void Node::closeAll() {
    if (isRunning || std::exchange(hasClosed, true)) return;
    const RefPtr<Node> alive(this);
    onClose();
    forEachChild([](Node& child) { child.closeAll(); });
}

void Node::endAll() {
    ActionRunner::stopAll(*this);
    Scheduler::removeAll(*this);
    removeTouchListeners();
    if (extras) {
        const auto gone = std::exchange(extras->keyListeners, {});
        for (const auto& entry : gone) entry->removed = true;
    }
    for (std::size_t i = 0; i < childNodes.size(); ++i) childNodes[i]->endAll();
}

// --- place ---

void Node::setPosition(Vec2 position) {
    positionInParent = position;
    localStale = true;
}

void Node::setAnchor(Vec2 anchor) {
    anchorPoint = anchor;
    localStale = true;
}

void Node::setSize(Size size) {
    contentSize = size;
    localStale = true;
}

void Node::setScale(float x, float y) {
    scaling = {x, y};
    localStale = true;
}

void Node::setRotation(float degrees) {
    rotationAngle = degrees;
    localStale = true;
}

void Node::setTurn(float degrees) {
    turnAngle = degrees;
    localStale = true;
}

Affine Node::toParent() const {
    if (localStale) {
        const float width = turnAngle == 0 ? scaling.x : scaling.x * std::cos(turnAngle * radiansPerDegree);
        localTransform = Affine::placement({}, rotationAngle, {width, scaling.y});
        const Vec2 pivot =
            localTransform.apply(Vec2{anchorPoint.x * contentSize.width, anchorPoint.y * contentSize.height});
        localTransform.tx = positionInParent.x - pivot.x;
        localTransform.ty = positionInParent.y - pivot.y;
        localStale = false;
    }
    return localTransform;
}

Affine Node::toWorld() const {
    Affine result = toParent();
    for (const Node* node = parentNode; node; node = node->parentNode) result = node->toParent() * result;
    return result;
}

Rect Node::boundingBox() const {
    return toParent().apply(Rect::of(contentSize));
}

bool Node::covers(Vec2 world) const {
    const Affine here = toWorld();
    if (here.a * here.d == here.b * here.c) return false;
    return Rect::of(contentSize).contains(here.inverse().apply(world));
}

Rect Node::worldBox() const {
    return toWorld().apply(Rect::of(contentSize));
}

// --- appearance ---

bool Node::visibleInTree() const {
    for (const Node* node = this; node; node = node->parentNode)
        if (!node->isShown) return false;
    return true;
}

void Node::setOpacity(std::uint8_t opacity) {
    ownTint.a = opacity;
}

void Node::setColor(Color3B color) {
    ownTint = Color4B(color, ownTint.a);
}

void Node::visit(Painter& painter, const Affine& parentToWorld, Color4B parentTint) {
    if (!isShown) return;
    const Affine world = parentToWorld * toParent();
    const Color4B tint = parentTint == Color4B() ? ownTint : ownTint * parentTint;
    if (childNodes.empty()) return draw(painter, world, tint);

    const Color4B childTint = tintsChildren ? tint : Color4B();
    const std::vector<Node*>& sorted = children();
    std::size_t i = 0;
    for (; i < sorted.size() && sorted[i]->zOrder < 0; ++i) sorted[i]->visit(painter, world, childTint);
    draw(painter, world, tint);
    for (; i < sorted.size(); ++i) sorted[i]->visit(painter, world, childTint);
}

// --- actions and timers ---

void Node::run(const RefPtr<Action>& action) {
    assert(action);
    if (action) ActionRunner::run(*this, action);
}

void Node::stopAction(Action* action) {
    ActionRunner::stop(*this, action);
}

void Node::stopActionsByTag(int tag) {
    ActionRunner::stopByTag(*this, tag);
}

void Node::stopAllActions() {
    ActionRunner::stopAll(*this);
    actionsPaused = false;
}

int Node::runningActions() const {
    return ActionRunner::count(*this);
}

void Node::addTimer(const TimerKey& key, std::function<void(float)> function, float interval, int repeats,
                    float delay) {
    Scheduler::add(*this, key, std::move(function), interval, repeats, delay);
}

void Node::unschedule(const TimerKey& key) {
    Scheduler::remove(*this, key);
}

void Node::unscheduleAll() {
    Scheduler::removeAll(*this);
}

bool Node::isScheduled(const TimerKey& key) const {
    return Scheduler::has(*this, key);
}

void Node::scheduleUpdate() {
    schedule(&Node::update);
}

void Node::unscheduleUpdate() {
    unschedule(&Node::update);
}

void Node::pause() {
    isPaused = actionsPaused = true;
}

void Node::resume() {
    isPaused = actionsPaused = false;
}

// --- input ---

std::shared_ptr<TouchListener> Node::addTouchListener(TouchListener listener) {
    const auto entry = std::make_shared<TouchListenerEntry>(std::move(listener));
    makeExtras().touchListeners.push_back(entry);
    return {entry, &entry->listener};
}

void Node::removeTouchListeners() {
    if (!extras) return;
    for (const auto& entry : extras->touchListeners) entry->removed = !entry->listener.lasting;
    // The functions may hold the last reference to this node, so they are destroyed last.
    const auto before = extras->touchListeners;
    std::erase_if(extras->touchListeners, [](const auto& entry) { return entry->removed; });
}

void Node::addBackKeyListener(std::function<void(EventKeyboard::KeyCode)> released) {
    makeExtras().keyListeners.push_back(std::make_shared<KeyListenerEntry>(std::move(released)));
}

}  // namespace engine
