#include "engine/widget/ScrollView.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <vector>

#include "engine/app/Stage.h"
#include "engine/draw/Painter.h"
#include "engine/input/Touch.h"

namespace engine {

namespace {

// Tuning of the scrolling, in points of the view and seconds.
constexpr float friction = 2.6f;  // a flung view loses speed as e^(-friction t)
constexpr float topSpeed = 7000;
constexpr float restSpeed = 12;        // a slower view stops
constexpr float catchSpeed = 150;      // a touch on a faster view only stops it and presses nothing
constexpr float measuredTime = 0.09f;  // the last part of a drag, from which the fling speed is measured
constexpr float give = 0.55f;          // how easily content can be pulled past its edge
constexpr float returnRate = 13;       // stiffness of the spring that pulls content back to its edge
constexpr const char* offsetMove = "move offset";
constexpr const char* zoomMove = "move zoom";

// Rubber band: past an edge the content follows less and less, at most by the length of the view. pullOf() is
// the inverse of overshootOf().
float overshootOf(float pull, float length) {
    return pull * give * length / (length + give * std::abs(pull));
}
float pullOf(float overshoot, float length) {
    const float s = std::clamp(overshoot, -0.95f * length, 0.95f * length);
    return s * length / (give * (length - std::abs(s)));
}

// Moves one axis by a frame: with friction inside the limits, as a critically damped spring outside.
// `nearestAllowed` equals `place` while that is inside.
void roll(float& place, float& speed, float nearestAllowed, float seconds) {
    const float past = place - nearestAllowed;
    if (past == 0) {
        const float slower = std::exp(-friction * seconds);
        place += speed * (1 - slower) / friction;
        speed *= slower;
        if (std::abs(speed) < restSpeed) speed = 0;
    } else {
        const float drive = speed + returnRate * past;
        const float fading = std::exp(-returnRate * seconds);
        place = nearestAllowed + (past + drive * seconds) * fading;
        speed = (speed - returnRate * drive * seconds) * fading;
        if (std::abs(place - nearestAllowed) < 0.5f && std::abs(speed) < restSpeed) {
            place = nearestAllowed;
            speed = 0;
        }
    }
}

}  // namespace

struct ScrollView::Motion {
    std::vector<RefPtr<Touch>> fingers;
    // The fingers' centre and mean distance from it at the last move, in the view's points.
    Vec2 middle;
    float spread = 0;
    // `unsettled`: from the first move of a drag until the view rests, even when interrupted.
    bool dragging = false, rolling = false, unsettled = false;

    Vec2 speed;
    // A ring buffer of the last frames of a drag.
    struct Step {
        Vec2 way;
        float seconds = 0;
    };
    std::array<Step, 8> steps;
    std::size_t nextStep = 0;
    Vec2 lastOffset;

    void forgetSpeed(Vec2 offset) {
        steps = {};
        speed = {};
        lastOffset = offset;
    }
    void measure(Vec2 offset, float seconds) {
        steps[nextStep++ % steps.size()] = {offset - lastOffset, seconds};
        lastOffset = offset;
    }
    Vec2 measuredSpeed() const {
        Vec2 way;
        float seconds = 0;
        for (std::size_t back = 1; back <= steps.size() && seconds < measuredTime; ++back) {
            const Step& step = steps[(nextStep + steps.size() - back) % steps.size()];
            way += step.way;
            seconds += step.seconds;
        }
        if (seconds <= 0) return {};
        const Vec2 result = way / seconds;
        return result * std::min(1.f, topSpeed / std::max(1.f, result.length()));
    }
};

ScrollView::ScrollView() : motion(std::make_unique<Motion>()) {}
ScrollView::~ScrollView() = default;

ScrollView* ScrollView::create(Size view, Node* container) {
    return make<ScrollView>(view, container);
}

bool ScrollView::init(Size view, Node* container) {
    if (!Node::init()) return false;
    setSize(view);
    if (!container) {
        container = Node::create();
        container->setSize(view);
    }
    container->setAnchor(0, 0);
    addChild(container);
    containerNode = container;
    listen();
    return true;
}

void ScrollView::listen() {
    const auto hit = [this](Vec2 world) {
        return touchEnabled && visibleInTree() && shows(world) ? this : nullptr;
    };
    touchListener =
        addTouchListener({.began = [this](Touch* touch, Event*) { return fingerLands(touch); },
                          .moved = [this](Touch* touch, Event*) { fingerMoves(touch); },
                          .ended = [this](Touch* touch, Event*) { fingerLeaves(touch, true); },
                          .cancelled = [this](Touch* touch, Event*) { fingerLeaves(touch, false); },
                          .hit = hit,
                          .scrolls = true,
                          .lasting = true});
}

// --- fingers ---

bool ScrollView::fingerLands(Touch* touch) {
    if (!touchListener->hit(touch->location())) return false;
    // The second half of a double tap doesn't interrupt a movement that the first one has started.
    const bool interrupts = !touch->isDragged();
    // A touch that stops a flying list must not press anything in it.
    if (motion->speed.length() > catchSpeed) touch->claimDrag(this);
    if (interrupts) stopMoving();
    motion->fingers.push_back(touch);
    motion->forgetSpeed(offset());
    takeGrip();
    scheduleUpdate();
    if (motion->fingers.size() == 1) pressed(touch->location());
    return true;
}

// Takes the fingers' current position as reference, so that the content doesn't jump when one comes or goes.
void ScrollView::takeGrip() {
    const auto& fingers = motion->fingers;
    if (fingers.empty()) return;
    Vec2 sum;
    for (const auto& finger : fingers) {
        sum += toNode(finger->location());
        if (motion->dragging) finger->claimDrag(this);
    }
    motion->middle = sum / static_cast<float>(fingers.size());
    motion->spread = 0;
    for (const auto& finger : fingers)
        motion->spread +=
            toNode(finger->location()).distance(motion->middle) / static_cast<float>(fingers.size());
}

void ScrollView::fingerMoves(Touch* touch) {
    const auto& fingers = motion->fingers;
    if (std::find(fingers.begin(), fingers.end(), touch) == fingers.end()) return;
    if (!motion->dragging) {
        if (!startsDrag(touch)) return;
        stopMoving();
        motion->dragging = motion->unsettled = true;
        // A single finger's movement so far only served to tell a drag from a tap.
        if (fingers.size() == 1) return takeGrip();
    }

    const Vec2 middle = motion->middle, least = minimumOffset();
    const float spread = motion->spread, before = zoom();
    takeGrip();
    Vec2 way = motion->middle - middle;
    if (direction == Direction::vertical || (direction == Direction::both && least.x >= 0)) way.x = 0;
    if (direction == Direction::horizontal || (direction == Direction::both && least.y >= 0)) way.y = 0;

    Vec2 edge = limited(offset()), past = offset() - edge;
    const float width = std::max(1.f, size().width), height = std::max(1.f, size().height);
    const Vec2 pulled = edge + Vec2{pullOf(past.x, width), pullOf(past.y, height)};
    if (fingers.size() > 1 && spread > 1 && minZoom < maxZoom)
        containerNode->setScale(std::clamp(before * motion->spread / spread, minZoom, maxZoom));
    // Zooms about the fingers' centre.
    const Vec2 wanted = middle + way - (middle - pulled) * (zoom() / before);

    edge = limited(wanted);
    past = wanted - edge;
    place(bouncing ? edge + Vec2{overshootOf(past.x, width), overshootOf(past.y, height)} : edge);
}

bool ScrollView::startsDrag(Touch* touch) {
    if (motion->fingers.size() > 1) return true;
    const Vec2 way = touch->location() - touch->startLocation();
    if (way.length() < tapRoom * Stage::windowSize().width) return false;
    const bool sideways = std::abs(way.x) > std::abs(way.y);
    return (direction == Direction::both || sideways == (direction == Direction::horizontal)) &&
           touch->claimDrag(this);
}

void ScrollView::fingerLeaves(Touch* touch, bool lifted) {
    auto& fingers = motion->fingers;
    const auto found = std::find(fingers.begin(), fingers.end(), touch);
    if (found == fingers.end()) return;
    fingers.erase(found);
    if (!fingers.empty()) {
        motion->forgetSpeed(offset());
        return takeGrip();
    }
    const bool tap = lifted && !touch->isDragged();
    if (motion->dragging && lifted) motion->speed = motion->measuredSpeed();
    motion->dragging = false;
    motion->rolling = motion->unsettled;
    released(tap);
}

void ScrollView::forgetTouches() {
    const bool wasPressed = !motion->fingers.empty();
    motion->fingers.clear();
    motion->dragging = false;
    motion->forgetSpeed(offset());
    // Content that was pulled past an edge still springs back.
    motion->rolling = motion->unsettled;
    if (wasPressed) released(false);
}

void ScrollView::setTouchEnabled(bool on) {
    touchEnabled = on;
    if (!on) forgetTouches();
}

bool ScrollView::isMoving() const {
    return motion->dragging || motion->rolling;
}

// --- motion ---

void ScrollView::onEnter() {
    updateOverhang();
    if (motion->rolling) scheduleUpdate();
}

void ScrollView::updateOverhang() {
    constexpr float tolerance = 1;
    const float end = toWorld({}).y;
    const bool endsWithSafeArea = std::abs(end - Stage::safeArea().y) < tolerance;
    overhang = endsWithSafeArea && direction != Direction::horizontal ? std::max(0.f, -toNode({}).y) : 0;
}

bool ScrollView::shows(Vec2 world) const {
    return covers(world) || (overhang > 0 && shownArea().contains(toNode(world)));
}

void ScrollView::update(float seconds) {
    if (!motion->fingers.empty()) return motion->measure(offset(), seconds);
    if (!motion->rolling) return unscheduleUpdate();
    Vec2 now = offset();
    const Vec2 edge = limited(now);
    roll(now.x, motion->speed.x, edge.x, seconds);
    roll(now.y, motion->speed.y, edge.y, seconds);
    if (!bouncing && limited(now) != now) {
        now = limited(now);
        motion->speed = {};
    }
    if (now != offset()) place(now);
    if (motion->rolling && motion->speed == Vec2{} && limited(offset()) == offset()) comeToRest();
}

void ScrollView::comeToRest() {
    motion->rolling = motion->unsettled = false;
    if (const auto receiver = delegate.lock()) receiver->scrollViewDidScrollFinished(this);
}

void ScrollView::stopMoving() {
    containerNode->unschedule(offsetMove);
    containerNode->unschedule(zoomMove);
    motion->rolling = false;
    motion->speed = {};
}

void ScrollView::place(Vec2 offset) {
    containerNode->setPosition(offset);
    didScroll();
}

void ScrollView::didScroll() {
    if (const auto receiver = delegate.lock()) receiver->scrollViewDidScroll(this);
}

void ScrollView::scrollByWheel(float turns) {
    if (!touchEnabled || motion->dragging) return;
    const bool sideways =
        direction == Direction::horizontal || (direction == Direction::both && minimumOffset().y >= 0);
    const Vec2 step = sideways ? Vec2{size().width, 0} : Vec2{0, -size().height};
    setOffset(limited(offset() + step * (turns * wheelStep)));
    comeToRest();
}

// --- programmatic scrolling ---

void ScrollView::setOffset(Vec2 offset) {
    stopMoving();
    motion->unsettled = motion->dragging;
    place(bouncing ? offset : limited(offset));
}

// The timers for animated moves belong to the container, because it isn't paused with the view.
void ScrollView::moveOffset(Vec2 target, float seconds) {
    if (seconds <= 0) return setOffset(target);
    stopMoving();
    motion->unsettled = motion->dragging;
    const auto step = [view = WeakPtr<ScrollView>(this), from = offset(), target, seconds,
                       passed = 0.f](float time) mutable {
        if (!view) return;
        passed += time;
        const float left = 1 - std::min(1.f, passed / seconds);
        if (left <= 0) view->containerNode->unschedule(offsetMove);
        const Vec2 next = between(target, from, left * left);
        view->place(view->bouncing ? next : view->limited(next));
    };
    containerNode->schedule(offsetMove, step);
}

void ScrollView::setZoom(float zoom) {
    containerNode->unschedule(zoomMove);
    containerNode->setScale(std::clamp(zoom, minZoom, maxZoom));
    place(bouncing ? offset() : limited(offset()));
}

void ScrollView::moveZoom(float target, float seconds) {
    containerNode->unschedule(zoomMove);
    if (seconds <= 0) return zoomAboutMiddle(target);
    const auto step = [view = WeakPtr<ScrollView>(this), from = zoom(), target, seconds,
                       passed = 0.f](float time) mutable {
        if (!view) return;
        passed += time;
        const float part = std::min(1.f, passed / seconds);
        if (part >= 1) view->containerNode->unschedule(zoomMove);
        view->zoomAboutMiddle(between(from, target, part));
    };
    containerNode->schedule(zoomMove, step);
}

void ScrollView::zoomAboutMiddle(float wanted) {
    const Vec2 inContainer = (middle() - offset()) / zoom();
    containerNode->setScale(std::clamp(wanted, minZoom, maxZoom));
    place(limited(middle() - inContainer * zoom()));
}

void ScrollView::setZoomLimits(float least, float most) {
    minZoom = std::min(least, most);
    maxZoom = std::max(least, most);
}

Vec2 ScrollView::minimumOffset() const {
    return {size().width - containerNode->size().width * containerNode->scaleX(),
            size().height - containerNode->size().height * containerNode->scaleY()};
}

Vec2 ScrollView::limited(Vec2 offset) const {
    const Vec2 least = minimumOffset();
    return {std::min(0.f, std::max(least.x, offset.x)), std::max(least.y, std::min(0.f, offset.y))};
}

// --- drawing ---

void ScrollView::visit(Painter& painter, const Affine& parentToWorld, Color4B parentTint) {
    if (!visible()) return;
    if (!clipping) return Node::visit(painter, parentToWorld, parentTint);
    painter.pushClip((parentToWorld * toParent()).apply(shownArea()));
    Node::visit(painter, parentToWorld, parentTint);
    painter.popClip();
}

}  // namespace engine
