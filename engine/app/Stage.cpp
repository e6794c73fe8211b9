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
constexpr float firstFrameSeconds = 1.f / 60, longestFrameSeconds = 0.1f;

// Pauses `node` until `question` is closed.
struct NodePause {
    WeakPtr<Node> node, question;

    bool isOver() const { return !node || !question || question->isClosed(); }
};

struct State {
    Size window{640, 1136};
    Rect safe{0, 0, 640, 1136};
    RefPtr<Scene> scene;
    std::function<void(Scene&)> drawScene;
    std::vector<std::function<void()>> frameEndFunctions;
    std::vector<NodePause> nodePauses;
    bool isFirstFrame = true;  // after the launch, a return to the foreground or a scene change
    bool paused = false, ending = false;
};
// Never destroyed, because a program that exits without reset() leaves the clean-up to the system.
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
    state.drawScene = std::move(drawing);
}

Scene* Stage::runningScene() {
    return state.scene.get();
}

void Stage::runScene(Scene* scene) {
    if (state.scene == scene) return;
    const RefPtr<Scene> next(scene);
    const RefPtr<Scene> old = std::exchange(state.scene, next);
    state.isFirstFrame = true;
    if (old) {
        old->stop();
        // Released at the end of the frame, because one of the scene's own callbacks may be calling this.
        old->retain();
        ReleasePool::add(old.get());
    }
    if (next && state.scene == next) next->start();
}

void Stage::setPaused(bool paused) {
    if (state.paused && !paused) state.isFirstFrame = true;
    if (paused) TouchDispatcher::cancelAll();
    state.paused = paused;
}

bool Stage::paused() {
    return state.paused;
}

void Stage::pauseWhileOpen(Node& node, Node& question) {
    state.nodePauses.push_back({&node, &question});
}

bool Stage::isPausedByQuestion(const Node& node) {
    return std::ranges::any_of(state.nodePauses, [&](const NodePause& pause) {
        return !pause.isOver() && node.isPartOf(*pause.node);
    });
}

void Stage::end() {
    state.ending = true;
}

bool Stage::ending() {
    return state.ending;
}

void Stage::frame(float seconds) {
    const float realTime =
        std::exchange(state.isFirstFrame, false) ? firstFrameSeconds : std::max(seconds, 0.f);
    const float time = std::min(realTime, longestFrameSeconds);
    WallClock::advanceFrame(time);
    TouchDispatcher::passTime(realTime);
    Scheduler::beginFrame();
    std::erase_if(state.nodePauses, [](const NodePause& pause) { return pause.isOver(); });
    if (!state.paused) {
        ActionRunner::step(time);
        Scheduler::step(time);
    }
    runPostedFunctions();
    if (!state.paused) {
        if (state.nodePauses.empty() && state.scene && state.scene->physicsWorld())
            state.scene->physicsWorld()->stepFrame(time);
        draw();
    }
    ReleasePool::drain();
    // Swaps the lists instead of moving one, so that both keep their memory.
    static std::vector<std::function<void()>> due;
    due.swap(state.frameEndFunctions);
    for (std::size_t i = 0; i < due.size(); ++i) due[i]();
    due.clear();
}

void Stage::draw() {
    if (state.drawScene && state.scene) state.drawScene(*state.scene);
}

void Stage::atFrameEnd(std::function<void()> function) {
    state.frameEndFunctions.push_back(std::move(function));
}

void Stage::reset() {
    TouchDispatcher::cancelAll();
    runScene(nullptr);
    ActionRunner::clear();
    Scheduler::clear();
    clearPostedFunctions();
    state.frameEndFunctions.clear();
    state.nodePauses.clear();
    state.isFirstFrame = true;
    state.paused = state.ending = false;
    ReleasePool::drain();
}

}  // namespace engine
