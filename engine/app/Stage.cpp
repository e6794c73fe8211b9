#include "engine/app/Stage.h"

#include <algorithm>
#include <vector>

#include "engine/action/ActionRunner.h"
#include "engine/core/Clock.h"
#include "engine/core/EngineThread.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/physics/PhysicsWorld.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Scheduler.h"

namespace engine {

namespace {
constexpr float firstFrame = 1.f / 60, longestFrame = 0.1f;

struct Hold {
    WeakPtr<Node> node, question;

    bool isOver() const { return !node || !question || question->isClosed(); }
};

struct State {
    Size window{640, 1136};
    Rect safe{0, 0, 640, 1136};
    RefPtr<Scene> scene;
    std::function<void(Scene&)> show;
    std::vector<std::function<void()>> atEnd;
    std::vector<Hold> holds;
    bool clockStarts = true, paused = false, ending = false;
};
// Never destroyed: a program that exits without reset() leaves the clean-up to the system.
State& state = *new State;
}  // namespace

Size Stage::windowSize() {
    return state.window;
}

Size Stage::visibleSize() {
    return state.window;
}

Rect Stage::safeArea() {
    return state.safe;
}

void Stage::setWindow(Size size, Rect safeArea) {
    state.window = size;
    state.safe = safeArea;
}

void Stage::setDrawing(std::function<void(Scene&)> drawing) {
    state.show = std::move(drawing);
}

Scene* Stage::runningScene() {
    return state.scene.get();
}

void Stage::runScene(Scene* scene) {
    if (state.scene == scene) return;
    const RefPtr<Scene> next(scene);
    const RefPtr<Scene> old = std::exchange(state.scene, next);
    state.clockStarts = true;
    if (old) {
        old->stop();
        // The scene may be changed by one of its own callbacks.
        old->retain();
        ReleasePool::add(old.get());
    }
    if (next && state.scene == next) next->start();
}

void Stage::setPaused(bool paused) {
    if (state.paused && !paused) state.clockStarts = true;
    if (paused) TouchDispatcher::cancelAll();
    state.paused = paused;
}

bool Stage::paused() {
    return state.paused;
}

void Stage::hold(Node& node, Node& question) {
    state.holds.push_back({&node, &question});
}

bool Stage::holds(const Node& node) {
    return std::ranges::any_of(state.holds,
                               [&](const Hold& hold) { return !hold.isOver() && node.isPartOf(*hold.node); });
}

void Stage::end() {
    state.ending = true;
}

bool Stage::ending() {
    return state.ending;
}

void Stage::frame(float seconds) {
    const float time =
        std::exchange(state.clockStarts, false) ? firstFrame : std::clamp(seconds, 0.f, longestFrame);
    WallClock::advanceFrame(time);
    TouchDispatcher::passTime(time);
    Scheduler::beginFrame();
    std::erase_if(state.holds, [](const Hold& hold) { return hold.isOver(); });
    if (!state.paused) {
        ActionRunner::step(time);
        Scheduler::step(time);
    }
    runPostedFunctions();
    if (!state.paused) {
        if (state.holds.empty() && state.scene && state.scene->physicsWorld())
            state.scene->physicsWorld()->stepFrame(time);
        draw();
    }
    ReleasePool::drain();
    // Swapped rather than moved, so that both lists keep their memory.
    static std::vector<std::function<void()>> due;
    due.swap(state.atEnd);
    for (std::size_t i = 0; i < due.size(); ++i) due[i]();
    due.clear();
}

void Stage::draw() {
    if (state.show && state.scene) state.show(*state.scene);
}

void Stage::atFrameEnd(std::function<void()> function) {
    state.atEnd.push_back(std::move(function));
}

void Stage::reset() {
    TouchDispatcher::cancelAll();
    runScene(nullptr);
    ActionRunner::clear();
    Scheduler::clear();
    clearPostedFunctions();
    state.atEnd.clear();
    state.holds.clear();
    state.clockStarts = true;
    state.paused = state.ending = false;
    ReleasePool::drain();
}

}  // namespace engine
