#include "engine/input/TouchDispatcher.h"

#include <algorithm>
#include <limits>
#include <memory>
#include <set>
#include <vector>

#include "engine/app/Stage.h"
#include "engine/input/TappedPlace.h"
#include "engine/input/Touch.h"
#include "engine/scene/Node.h"
#include "engine/scene/NodeExtras.h"
#include "engine/scene/Scene.h"

namespace engine {

namespace {

// A listener with its node.
struct Receiver {
    WeakPtr<Node> node;
    std::weak_ptr<TouchListenerEntry> entry;
};

struct Finger {
    RefPtr<Touch> touch;
    Vec2 correction;                 // offset from the finger to the button that it narrowly missed
    std::vector<Receiver> claimers;  // listeners whose `began` returned true
    std::vector<std::weak_ptr<TouchListenerEntry>> declined;  // listeners whose `began` returned false
    std::shared_ptr<TappedPlace> tapped;
    bool lifted = false;  // or cancelled
};

constexpr float fingerShare = 0.113f;  // width of a fingertip, as a share of the window's width

using Handler = std::function<void(Touch*, Event*)> TouchListener::*;

// Shared pointers, because a handler may add and remove fingers.
std::vector<std::shared_ptr<Finger>> fingers;
std::vector<std::shared_ptr<TappedPlace>> tappedPlaces;
WeakPtr<Node> keyScope;  // see restrictKeysTo

bool receivesTouches(const Node* node) {
    return node && node->isInScene() && !node->paused();
}

// Returns the node that a touch at this point would press: the listener's owner or a part of it. Null when
// the listener would ignore the touch.
template <class AnyNode>
AnyNode* pressedBy(const TouchListener& listener, AnyNode& owner, Vec2 world) {
    if (!listener.began || owner.paused()) return nullptr;
    return listener.hit ? listener.hit(world) : &owner;
}

// Whether no ancestor clips the node away at this point.
bool isAdmitted(const Node& node, Vec2 world) {
    for (const Node* holder = node.parent(); holder; holder = holder->parent())
        if (!holder->admitsTouch(world)) return false;
    return true;
}

void call(const Receiver& receiver, Touch* touch, Handler handler) {
    const RefPtr<Node> node = receiver.node.get();
    const auto entry = receiver.entry.lock();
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

std::shared_ptr<TappedPlace> tappedPlaceAt(Vec2 world) {
    const auto found =
        std::ranges::find_if(tappedPlaces, [&](const auto& each) { return each->isNear(world); });
    return found != tappedPlaces.end() ? *found
                                       : tappedPlaces.emplace_back(std::make_shared<TappedPlace>(world));
}

// Returns the point itself and a grid of points around it, which is fine enough to hit every button.
std::vector<Vec2> placesAround(Vec2 world) {
    constexpr int reach = 4;  // steps from the middle to the edge of the grid
    const float step = fingerBreadth() / 3;
    const Rect window = Rect::of(Stage::windowSize());
    std::vector<Vec2> places{world};
    for (int column = -reach; column <= reach; ++column)
        for (int row = -reach; row <= reach; ++row) {
            const Vec2 place = world + Vec2{static_cast<float>(column), static_cast<float>(row)} * step;
            if (window.contains(place)) places.push_back(place);
        }
    return places;
}

void forget(const std::shared_ptr<TappedPlace>& place) {
    std::erase(tappedPlaces, place);
}

}  // namespace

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

Vec2 TouchDispatcher::aimed(Vec2 world) {
    Vec2 best = world;
    float nearest = std::numeric_limits<float>::max();
    bool isTaken = false;
    walkFromTop(*Stage::runningScene(), &world, [&](Node& node, const Node::Extras& extras) {
        for (const auto& entry : extras.touchListeners) {
            const TouchListener& listener = entry->listener;
            if (isTaken || node.paused()) return;
            // The nearest button found so far gets the touch if it is on the same card as the finger itself.
            const Node* carrier =
                listener.hasSmallButtons && best != world ? pressedBy(listener, node, world) : nullptr;
            if (carrier && pressedBy(listener, node, best) == carrier) {
                isTaken = true;
                return;
            }
            if (const auto place = listener.aim ? listener.aim(world) : std::nullopt) {
                const float distance = place->distance(world);
                const Node* pressed = distance > 0 ? pressedBy(listener, node, *place) : &node;
                if (distance < nearest && pressed && (distance == 0 || reaches(*pressed, *place))) {
                    nearest = distance;
                    best = *place;
                }
            }
            isTaken = nearest == 0 || (listener.swallows && pressedBy(listener, node, world));
        }
    });
    return best;
}

std::set<Node*> TouchDispatcher::reachableFrom(const std::vector<Vec2>& places) {
    std::vector<std::pair<Node*, const TouchListener*>> listeners;
    walkFromTop(*Stage::runningScene(), nullptr, [&](Node& node, const Node::Extras& extras) {
        for (const auto& entry : extras.touchListeners) listeners.emplace_back(&node, &entry->listener);
    });
    std::set<Node*> found;
    for (const Vec2 place : places)
        for (const auto& [node, listener] : listeners) {
            Node* pressed = pressedBy(*listener, *node, place);
            if (!pressed || !isAdmitted(*node, place)) continue;
            found.insert(pressed);
            if (listener->swallows) break;
        }
    return found;
}

void TouchDispatcher::began(int id, Vec2 world) {
    cancelled(id);
    Scene* scene = Stage::runningScene();
    if (!scene) return;
    const Vec2 place = aimed(world);

    // Collected first, because handlers change the tree, and listeners added meanwhile mustn't get this
    // touch.
    std::vector<Receiver> receivers;
    walkFromTop(*scene, &place, [&](Node& node, const Node::Extras& extras) {
        for (const auto& entry : extras.touchListeners) receivers.push_back({&node, entry});
    });

    const auto finger = std::make_shared<Finger>();
    finger->touch = make<Touch>(id, place);
    finger->correction = place - world;
    finger->tapped = tappedPlaceAt(world);
    const bool isFirst = finger->tapped->isNew();
    if (isFirst)
        for (Node* node : reachableFrom(placesAround(place))) finger->tapped->remember(*node);
    finger->tapped->addFinger();
    fingers.push_back(finger);
    for (const Receiver& receiver : receivers) {
        const RefPtr<Node> node = receiver.node.get();
        const auto entry = receiver.entry.lock();
        if (!entry || entry->removed || !entry->listener.began || !receivesTouches(node.get())) continue;
        if (Node* pressed = pressedBy(entry->listener, *node, place)) {
            const bool isField = !entry->listener.hit && !entry->listener.aim;
            if (isFirst) {
                finger->tapped->remember(*pressed);
            } else if (!finger->tapped->allowsPress(*pressed, isField)) {
                if (entry->listener.swallows) return;
                continue;
            }
        }
        Event event{node.get()};
        if (entry->listener.began(finger->touch.get(), &event)) {
            if (finger->lifted) return call(receiver, finger->touch.get(), &TouchListener::cancelled);
            finger->claimers.push_back(receiver);
            if (entry->listener.swallows) return;
        } else {
            finger->declined.push_back(entry);
        }
        if (finger->lifted) return;
    }
}

void TouchDispatcher::passTime(float seconds) {
    for (const auto& place : tappedPlaces) place->passTime(seconds);
    std::erase_if(tappedPlaces, [](const auto& place) { return place->isOver(); });
}

void TouchDispatcher::moved(int id, Vec2 world) {
    for (const auto& found : fingers) {
        if (found->touch->id() != id) continue;
        const std::shared_ptr<Finger> finger = found;
        finger->touch->before = std::exchange(finger->touch->now, world + finger->correction);
        for (std::size_t i = 0; i < finger->claimers.size() && !finger->lifted; ++i) {
            const Receiver claimer = finger->claimers[i];
            if (receivesTouches(claimer.node.get()))
                call(claimer, finger->touch.get(), &TouchListener::moved);
        }
        return;
    }
}

void TouchDispatcher::ended(int id, Vec2 world) {
    const auto finger = takeFinger(id);
    if (!finger) return;
    finger->touch->before = std::exchange(finger->touch->now, world + finger->correction);
    const bool isTap = !finger->touch->isDragged() && finger->touch->startLocation().distance(
                                                          finger->touch->location()) < fingerBreadth() / 2;
    isTap ? finger->tapped->removeFinger() : forget(finger->tapped);
    for (const Receiver& claimer : finger->claimers) {
        const bool ends = receivesTouches(claimer.node.get()) &&
                          !isCovered(*claimer.node, finger->touch->startLocation(), finger->declined);
        call(claimer, finger->touch.get(), ends ? &TouchListener::ended : &TouchListener::cancelled);
    }
}

void TouchDispatcher::cancelled(int id) {
    const auto finger = takeFinger(id);
    if (!finger) return;
    forget(finger->tapped);
    for (const Receiver& claimer : finger->claimers)
        call(claimer, finger->touch.get(), &TouchListener::cancelled);
}

void TouchDispatcher::cancelAll() {
    while (!fingers.empty()) cancelled(fingers.back()->touch->id());
    tappedPlaces.clear();
}

bool TouchDispatcher::isTouched() {
    return !fingers.empty();
}

void TouchDispatcher::restrictKeysTo(Node& node) {
    keyScope = &node;
}

void TouchDispatcher::backKeyReleased() {
    Node* top = keyScope && keyScope->isInScene() ? keyScope.get() : Stage::runningScene();
    if (!top) return;
    std::vector<std::pair<WeakPtr<Node>, std::weak_ptr<KeyListenerEntry>>> receivers;
    walkFromTop(*top, nullptr, [&](Node& node, const Node::Extras& extras) {
        for (const auto& entry : extras.keyListeners) receivers.emplace_back(&node, entry);
    });
    for (const auto& [weakNode, weakEntry] : receivers) {
        const RefPtr<Node> node = weakNode.get();
        const auto entry = weakEntry.lock();
        if (entry && !entry->removed && receivesTouches(node.get()))
            entry->released(EventKeyboard::KeyCode::back);
    }
}

// Parts of the node itself, such as the rows of a scrolled list, don't count as covering it.
bool TouchDispatcher::isCovered(const Node& claimer, Vec2 world,
                                const std::vector<std::weak_ptr<TouchListenerEntry>>& declined) {
    bool isCovered = false, isBelow = false;
    const auto covers = [&](const std::shared_ptr<TouchListenerEntry>& entry, const Node& node) {
        return entry->listener.swallows && pressedBy(entry->listener, node, world) &&
               std::ranges::none_of(declined, [&](const auto& one) { return one.lock() == entry; });
    };
    walkFromTop(*Stage::runningScene(), &world, [&](Node& node, const Node::Extras& extras) {
        isBelow = isBelow || node.isPartOf(claimer);
        for (const auto& entry : extras.touchListeners)
            isCovered = isCovered || (!isBelow && covers(entry, node));
    });
    return isCovered;
}

template <class Visit>
void TouchDispatcher::visitPressedNodes(Vec2 world, const Visit& visit) {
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
    // A quick check without the whole scene: only listeners on ancestors or descendants can press the node.
    bool isPressable = false;
    const auto look = [&](const Node& node, const Node::Extras& extras) {
        for (const auto& entry : extras.touchListeners) {
            const Node* pressed = pressedBy(entry->listener, node, world);
            isPressable = isPressable || (pressed && pressed->isPartOf(wanted));
        }
    };
    for (const Node* holder = wanted.parent(); holder; holder = holder->parent())
        if (holder->extras) look(*holder, *holder->extras);
    if (wanted.extras) look(wanted, *wanted.extras);
    for (Node* child : wanted.children())
        if (!isPressable) walkFromTop(*child, &world, look);
    if (!isPressable) return false;

    bool reached = false;
    visitPressedNodes(world,
                      [&](const Node& pressed, bool) { reached = reached || pressed.isPartOf(wanted); });
    return reached;
}

const Node* TouchDispatcher::touchTargetAt(Vec2 world) {
    const Node* target = nullptr;
    visitPressedNodes(world, [&](const Node& pressed, bool swallows) {
        if (swallows) target = &pressed;
    });
    return target;
}

const Node* TouchDispatcher::windowAround(const Node& node) {
    const auto takesAll = [](const auto& entry) { return entry->listener.swallows && !entry->listener.hit; };
    for (const Node* holder = node.parent(); holder; holder = holder->parent())
        if (holder->extras && std::ranges::any_of(holder->extras->touchListeners, takesAll)) return holder;
    return nullptr;
}

Vec2 Touch::locationInView() const {
    return {now.x, Stage::windowSize().height - now.y};
}

float fingerBreadth() {
    return fingerShare * Stage::windowSize().width;
}

std::optional<Vec2> nearestPoint(const Rect& box, Vec2 finger) {
    const float smallest = fingerBreadth();
    const Vec2 margin{std::max(0.f, smallest - box.width) / 2, std::max(0.f, smallest - box.height) / 2};
    Rect grown{box.x - margin.x, box.y - margin.y, box.width + 2 * margin.x, box.height + 2 * margin.y};
    // At the window's edge the box grows only inwards.
    const float edge = Stage::windowSize().width;
    if (box.x >= 0 && box.right() <= edge) grown.x = std::max(0.f, std::min(grown.x, edge - grown.width));
    if (box.width <= 2 || box.height <= 2 || !grown.contains(finger)) return std::nullopt;
    // Stays one point inside the box, because not every button reacts at its very edge.
    return Vec2{std::clamp(finger.x, box.x + 1, box.right() - 1),
                std::clamp(finger.y, box.y + 1, box.top() - 1)};
}

}  // namespace engine
