#include "engine/input/TouchDispatcher.h"

#include <algorithm>
#include <limits>
#include <memory>
#include <optional>
#include <ranges>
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
    std::optional<TappedPlace> tap;
    bool lifted = false;  // or cancelled
};

constexpr float fingerShare = 0.113f;  // width of a fingertip, as a share of the window's width

using Handler = std::function<void(Touch*, Event*)> TouchListener::*;

// Shared pointers, because a handler may add and remove fingers.
std::vector<std::shared_ptr<Finger>> fingers;
std::vector<TappedPlace> lastTaps;       // that could press something; several if two thumbs tap in turn
std::shared_ptr<Finger> reportedFinger;  // while its lift is reported
WeakPtr<Node> keyScope;                  // see restrictKeysTo

bool receivesTouches(const Node* node) {
    return node && node->isInScene() && !node->paused();
}

// Returns the node that a touch at this point would press: the listener's owner or a part of it. Null when
// the listener would ignore the touch.
template <class AnyNode>
AnyNode* pressedBy(const TouchListener& listener, AnyNode& owner, Vec2 world) {
    if (!listener.began || owner.paused()) return nullptr;
    if (listener.hit) return listener.hit(world);
    return !listener.aim || listener.aim(world) == world ? &owner : nullptr;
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

// Null when there is none, or when the player has calmly tapped elsewhere since then.
TappedPlace* lastTapNear(Vec2 world) {
    for (TappedPlace& tap : lastTaps | std::views::reverse)
        if (tap.isNear(world) && (&tap == &lastTaps.back() || tap.isRecent())) return &tap;
    return nullptr;
}

}  // namespace

// A listener of the running scene, and its node.
struct TouchDispatcher::Layer {
    Node* node;
    std::shared_ptr<TouchListenerEntry> entry;

    const TouchListener& listener() const { return entry->listener; }
    // Whether no ancestor clips the node away at this point.
    bool isAdmitted(Vec2 world) const {
        for (const Node* holder = node->parent(); holder; holder = holder->parent())
            if (!holder->admitsTouch(world)) return false;
        return true;
    }
    Node* pressedAt(Vec2 world) const {
        Node* pressed = pressedBy(listener(), *node, world);
        return pressed && isAdmitted(world) ? pressed : nullptr;
    }
};

template <class Visit>
void TouchDispatcher::walkFromTop(Node& node, const Visit& visit) {
    const std::vector<Node*>& children = node.children();
    std::size_t next = children.size();
    for (; next > 0 && children[next - 1]->z() >= 0; --next) walkFromTop(*children[next - 1], visit);
    if (node.extras) visit(node, *node.extras);
    for (; next > 0; --next) walkFromTop(*children[next - 1], visit);
}

TouchDispatcher::Layers TouchDispatcher::listeningLayers() {
    Layers found;
    const auto add = [&](Node& node, const Node::Extras& extras) {
        for (const auto& entry : extras.touchListeners) found.push_back({&node, entry});
    };
    if (Scene* scene = Stage::runningScene()) walkFromTop(*scene, add);
    return found;
}

Vec2 TouchDispatcher::aimed(const Layers& layers, Vec2 world) {
    Vec2 best = world;
    float nearest = std::numeric_limits<float>::max();
    for (const Layer& layer : layers) {
        const TouchListener& listener = layer.listener();
        // The nearest button found so far gets the touch if it is on the same card as the finger itself.
        const Node* carrier = listener.hasSmallButtons && best != world ? layer.pressedAt(world) : nullptr;
        if (carrier && layer.pressedAt(best) == carrier) break;
        const auto place = listener.aim && !layer.node->paused() ? listener.aim(world) : std::nullopt;
        if (place && layer.isAdmitted(world)) {
            const float distance = place->distance(world);
            const Node* pressed = distance > 0 ? layer.pressedAt(*place) : layer.node;
            if (distance < nearest && pressed && (distance == 0 || reaches(layers, *pressed, *place))) {
                nearest = distance;
                best = *place;
            }
        }
        if (nearest == 0 || (listener.swallows && layer.pressedAt(world))) break;
    }
    return best;
}

TapTarget TouchDispatcher::targetAt(const Layers& layers, Vec2 world) {
    const Vec2 place = aimed(layers, world);
    for (const Layer& layer : layers) {
        const TouchListener& listener = layer.listener();
        if (!listener.swallows && !listener.hit && !listener.aim) continue;  // only watches the touches
        if (Node* pressed = layer.pressedAt(place)) return {pressed, place, layer.entry->number};
    }
    return {nullptr, place};
}

void TouchDispatcher::began(int id, Vec2 world) {
    cancelled(id);
    if (!Stage::runningScene()) return;
    const auto finger = std::make_shared<Finger>();
    // Collected first, because handlers change the tree, and listeners added meanwhile mustn't get this
    // touch.
    std::vector<Receiver> receivers;
    {
        const Layers layers = listeningLayers();
        const TapTarget target = targetAt(layers, world);
        finger->touch = make<Touch>(id, target.place);
        finger->correction = target.place - world;
        finger->tap.emplace(target.node, world);
        if (const TappedPlace* last = lastTapNear(world))
            finger->tap->follow(*last, target, targetAt(layers, last->finger()).node);
        finger->touch->isIdle = finger->tap->isIgnored();
        for (const Layer& layer : layers) {
            if (!layer.isAdmitted(target.place)) continue;
            if (!finger->touch->isIdle || layer.listener().scrolls)
                receivers.push_back({layer.node, layer.entry});
            else if (layer.listener().swallows && layer.pressedAt(target.place))
                break;
        }
    }
    fingers.push_back(finger);
    for (const Receiver& receiver : receivers) {
        const RefPtr<Node> node = receiver.node.get();
        const auto entry = receiver.entry.lock();
        if (!entry || entry->removed || !entry->listener.began || !receivesTouches(node.get())) continue;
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
    TappedPlace::passTime(seconds);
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
    const bool isTap = !finger->touch->dragged && finger->touch->startLocation().distance(
                                                      finger->touch->location()) < fingerBreadth() / 2;
    if (isTap && finger->touch->isIdle) {
        if (TappedPlace* last = lastTapNear(world)) last->prolong();
    } else if (isTap) {
        std::erase_if(lastTaps, [=](const TappedPlace& tap) { return tap.isNear(world) || !tap.isRecent(); });
        finger->tap->lift();
        lastTaps.push_back(*finger->tap);
    }
    reportedFinger = finger;
    for (const Receiver& claimer : finger->claimers) {
        const bool ends = receivesTouches(claimer.node.get()) &&
                          !isCovered(*claimer.node, finger->touch->startLocation(), finger->declined);
        call(claimer, finger->touch.get(), ends ? &TouchListener::ended : &TouchListener::cancelled);
    }
    reportedFinger = nullptr;
}

void TouchDispatcher::cancelled(int id) {
    const auto finger = takeFinger(id);
    if (!finger) return;
    for (const Receiver& claimer : finger->claimers)
        call(claimer, finger->touch.get(), &TouchListener::cancelled);
}

void TouchDispatcher::cancelAll() {
    while (!fingers.empty()) cancelled(fingers.back()->touch->id());
    lastTaps.clear();
}

bool TouchDispatcher::isRepeatedTap() {
    return reportedFinger && reportedFinger->tap->isRepeated();
}

bool TouchDispatcher::isSurprisingTap() {
    return reportedFinger && reportedFinger->tap->isSurprise();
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
    walkFromTop(*top, [&](Node& node, const Node::Extras& extras) {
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
    for (const Layer& layer : listeningLayers()) {
        if (layer.node->isPartOf(claimer)) return false;
        const bool hasDeclined =
            std::ranges::any_of(declined, [&](const auto& one) { return one.lock() == layer.entry; });
        if (layer.listener().swallows && !hasDeclined && layer.pressedAt(world)) return true;
    }
    return false;
}

bool TouchDispatcher::reaches(const Layers& layers, const Node& node, Vec2 world) {
    for (const Layer& layer : layers) {
        const Node* pressed = layer.pressedAt(world);
        if (pressed && pressed->isPartOf(node)) return true;
        if (pressed && layer.listener().swallows) return false;
    }
    return false;
}

bool TouchDispatcher::reaches(const Node& node, Vec2 world) {
    // A quick check without the whole scene: only listeners on ancestors or descendants can press the node.
    bool isPressable = false;
    const auto look = [&](const Node& owner, const Node::Extras& extras) {
        for (const auto& entry : extras.touchListeners) {
            const Node* pressed = pressedBy(entry->listener, owner, world);
            isPressable = isPressable || (pressed && pressed->isPartOf(node));
        }
    };
    for (const Node* holder = &node; holder; holder = holder->parent())
        if (holder->extras) look(*holder, *holder->extras);
    for (Node* child : node.children())
        if (!isPressable) walkFromTop(*child, look);
    return isPressable && reaches(listeningLayers(), node, world);
}

const Node* TouchDispatcher::touchTargetAt(Vec2 world) {
    for (const Layer& layer : listeningLayers()) {
        const Node* pressed = layer.listener().swallows ? layer.pressedAt(world) : nullptr;
        if (pressed) return pressed;
    }
    return nullptr;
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
