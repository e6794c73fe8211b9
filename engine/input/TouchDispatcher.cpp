#include "engine/input/TouchDispatcher.h"

#include <memory>
#include <vector>

#include "engine/app/Stage.h"
#include "engine/input/Touch.h"
#include "engine/scene/Node.h"
#include "engine/scene/NodeExtras.h"
#include "engine/scene/Scene.h"

namespace engine {

namespace {

// A listener that a touch may reach.
struct Claim {
    WeakPtr<Node> node;
    std::weak_ptr<ListenerOfTouches> entry;
};

struct Finger {
    RefPtr<Touch> touch;
    std::vector<Claim> claims;
    bool lifted = false;
};

using Handler = std::function<void(Touch*, Event*)> TouchListener::*;

// Shared, because a handler may lift fingers and land others.
std::vector<std::shared_ptr<Finger>> fingers;
WeakPtr<Node> keeperOfKeys;

bool hearsTouches(const Node* node) {
    return node && node->isInScene() && !node->paused();
}

// The owner of the listener or a part of it; null when a tap there means nothing to it.
const Node* pressedBy(const TouchListener& listener, const Node& owner, Vec2 world) {
    if (!listener.began || owner.paused()) return nullptr;
    return listener.hit ? listener.hit(world) : &owner;
}

bool isPartOf(const Node* node, const Node& whole) {
    while (node && node != &whole) node = node->parent();
    return node;
}

void tell(const Claim& claim, Touch* touch, Handler handler) {
    const RefPtr<Node> node = claim.node.get();
    const auto entry = claim.entry.lock();
    if (!node || !entry || entry->removed || !(entry->listener.*handler)) return;
    Event event{node.get()};
    (entry->listener.*handler)(touch, &event);
}

std::shared_ptr<Finger> takeFinger(int id) {
    for (auto it = fingers.begin(); it != fingers.end(); ++it)
        if ((*it)->touch->id() == id) {
            std::shared_ptr<Finger> finger = std::move(*it);
            fingers.erase(it);
            finger->lifted = true;
            return finger;
        }
    return nullptr;
}

}  // namespace

// Walks the tree as it is drawn, backwards.
template <class Visit>
void TouchDispatcher::walkFromTop(Node& node, const Vec2* world, const Visit& visit) {
    const std::vector<Node*>& children = node.children();
    std::size_t next = children.size();
    const bool admits = next == 0 || !world || node.admitsTouch(*world);
    for (; admits && next > 0 && children[next - 1]->z() >= 0; --next)
        walkFromTop(*children[next - 1], world, visit);
    if (node.extras) visit(node, *node.extras);
    for (; admits && next > 0; --next) walkFromTop(*children[next - 1], world, visit);
}

void TouchDispatcher::began(int id, Vec2 world) {
    cancelled(id);
    Scene* scene = Stage::runningScene();
    if (!scene) return;

    // The whole way is noted first: handlers change the tree, and what they add doesn't get this touch.
    std::vector<Claim> way;
    walkFromTop(*scene, &world, [&](Node& node, const Node::Extras& extras) {
        for (const auto& entry : extras.touchListeners) way.push_back({&node, entry});
    });

    const auto finger = std::make_shared<Finger>();
    finger->touch = make<Touch>(id, world);
    fingers.push_back(finger);
    for (const Claim& claim : way) {
        const RefPtr<Node> node = claim.node.get();
        const auto entry = claim.entry.lock();
        if (!entry || entry->removed || !entry->listener.began || !hearsTouches(node.get())) continue;
        Event event{node.get()};
        if (entry->listener.began(finger->touch.get(), &event)) {
            if (finger->lifted) return tell(claim, finger->touch.get(), &TouchListener::cancelled);
            finger->claims.push_back(claim);
            if (entry->listener.swallows) return;
        }
        if (finger->lifted) return;
    }
}

void TouchDispatcher::moved(int id, Vec2 world) {
    for (const auto& found : fingers) {
        if (found->touch->id() != id) continue;
        const std::shared_ptr<Finger> finger = found;
        finger->touch->before = std::exchange(finger->touch->now, world);
        for (std::size_t i = 0; i < finger->claims.size() && !finger->lifted; ++i) {
            const Claim claim = finger->claims[i];
            if (hearsTouches(claim.node.get())) tell(claim, finger->touch.get(), &TouchListener::moved);
        }
        return;
    }
}

void TouchDispatcher::ended(int id, Vec2 world) {
    const auto finger = takeFinger(id);
    if (!finger) return;
    finger->touch->before = std::exchange(finger->touch->now, world);
    for (const Claim& claim : finger->claims)
        tell(claim, finger->touch.get(),
             hearsTouches(claim.node.get()) ? &TouchListener::ended : &TouchListener::cancelled);
}

void TouchDispatcher::cancelled(int id) {
    const auto finger = takeFinger(id);
    if (!finger) return;
    for (const Claim& claim : finger->claims) tell(claim, finger->touch.get(), &TouchListener::cancelled);
}

void TouchDispatcher::cancelAll() {
    while (!fingers.empty()) cancelled(fingers.back()->touch->id());
}

void TouchDispatcher::keepKeysIn(Node& node) {
    keeperOfKeys = &node;
}

void TouchDispatcher::backKeyReleased() {
    Node* top = keeperOfKeys && keeperOfKeys->isInScene() ? keeperOfKeys.get() : Stage::runningScene();
    if (!top) return;
    std::vector<std::pair<WeakPtr<Node>, std::weak_ptr<ListenerOfKeys>>> way;
    walkFromTop(*top, nullptr, [&](Node& node, const Node::Extras& extras) {
        for (const auto& entry : extras.keyListeners) way.emplace_back(&node, entry);
    });
    for (const auto& [weakNode, weakEntry] : way) {
        const RefPtr<Node> node = weakNode.get();
        const auto entry = weakEntry.lock();
        if (entry && !entry->removed && hearsTouches(node.get()))
            entry->released(EventKeyboard::KeyCode::back);
    }
}

template <class Visit>
void TouchDispatcher::walkHeard(Vec2 world, const Visit& visit) {
    Scene* scene = Stage::runningScene();
    bool swallowed = false;
    const auto look = [&](Node& node, const Node::Extras& extras) {
        for (const auto& entry : extras.touchListeners) {
            const TouchListener& listener = entry->listener;
            const Node* pressed = swallowed ? nullptr : pressedBy(listener, node, world);
            if (!pressed) continue;
            swallowed = listener.swallows;
            visit(*pressed, swallowed);
        }
    };
    if (scene) walkFromTop(*scene, &world, look);
}

bool TouchDispatcher::reaches(const Node& wanted, Vec2 world) {
    // Most nodes can be ruled out without the whole scene: only a listener above or below them can press them.
    bool isPressable = false;
    const auto look = [&](const Node& node, const Node::Extras& extras) {
        for (const auto& entry : extras.touchListeners)
            isPressable = isPressable || isPartOf(pressedBy(entry->listener, node, world), wanted);
    };
    for (const Node* holder = wanted.parent(); holder; holder = holder->parent())
        if (holder->extras) look(*holder, *holder->extras);
    if (wanted.extras) look(wanted, *wanted.extras);
    for (Node* child : wanted.children())
        if (!isPressable) walkFromTop(*child, &world, look);
    if (!isPressable) return false;

    bool reached = false;
    walkHeard(world, [&](const Node& pressed, bool) { reached = reached || isPartOf(&pressed, wanted); });
    return reached;
}

const Node* TouchDispatcher::takerAt(Vec2 world) {
    const Node* taker = nullptr;
    walkHeard(world, [&](const Node& pressed, bool swallows) {
        if (swallows) taker = &pressed;
    });
    return taker;
}

Vec2 Touch::locationInView() const {
    return {now.x, Stage::windowSize().height - now.y};
}

}  // namespace engine
