// Tests everything that a callback may do to its own node, in every type of callback. The sanitizer build
// detects access to freed memory; the test itself detects callbacks after the end of the node.
#include <cstdlib>

#include "engine/core/EngineThread.h"
#include "tests/engine-core/SceneFixture.h"

using namespace engine;

namespace {

// A typical game panel: performs its operation in one callback and then continues to use itself.
class Panel : public Node {
public:
    bool init(std::function<void(Panel&)> whatToDo) {
        operation = std::move(whatToDo);
        addChild(Node::create());
        return true;
    }
    void act(float) {
        if (!operation) return;
        const std::function<void(Panel&)> once = std::exchange(operation, nullptr);
        once(*this);
        setName("still here");
        for (Node* child : children()) child->setVisible(false);
    }
    void update(float seconds) override { act(seconds); }
    void onEnter() override {
        if (moment == Moment::entering) act(0);
    }
    void onEnterTransitionDidFinish() override {
        if (moment == Moment::entered) act(0);
    }
    void onExit() override {
        if (moment == Moment::leaving) act(0);
    }
    bool done() const { return !operation; }
    Node& neighbour() { return *weakNeighbour; }

    void startAgain() {
        if (caller) run(caller);
        schedule(&Panel::act, 0.1f);
        scheduleUpdate();
    }
    void runCalling(const ActionPtr& action) {
        caller = action;
        run(action);
    }

    enum class Moment { none, entering, entered, leaving } moment = Moment::none;
    WeakPtr<Node> weakNeighbour;  // another child of the same parent

private:
    std::function<void(Panel&)> operation;
    ActionPtr caller;
};

struct Callback {
    const char* name;
    std::function<void(Panel&)> install;
};

const Callback callbacks[] = {
    {"timer", [](Panel& p) { p.schedule(&Panel::act, 0.1f); }},
    {"one-shot", [](Panel& p) { p.scheduleOnce(&Panel::act, 0.1f); }},
    {"update", [](Panel& p) { p.scheduleUpdate(); }},
    {"call", [](Panel& p) { p.runCalling(call([&p] { p.act(0); })); }},
    {"call in a sequence",
     [](Panel& p) { p.runCalling(sequence(delay(0.05f), call([&p] { p.act(0); }), moveBy(1, {1, 1}))); }},
    {"call in an endless repeat",
     [](Panel& p) { p.runCalling(forever(together(call([&p] { p.act(0); }), moveBy(0.01f, {1, 1})))); }},
    {"posted function", [](Panel& p) { runOnEngineThread([act = bound(&p, &Panel::act)] { act(0); }); }},
    {"end of frame", [](Panel& p) { Stage::atFrameEnd([act = bound(&p, &Panel::act)] { act(0); }); }},
    {"entering", [](Panel& p) { p.moment = Panel::Moment::entering; }},
    {"entered", [](Panel& p) { p.moment = Panel::Moment::entered; }},
    {"leaving",
     [](Panel& p) {
         p.moment = Panel::Moment::leaving;
         p.scheduleOnce("leave", [&p](float) { p.removeFromParent(); }, 0);
     }},
};

struct Operation {
    const char* name;
    std::function<void(Panel&)> run;
    bool ends;  // whether the panel gets no more callbacks and is destroyed
};

const Operation operations[] = {
    {"remove itself", [](Panel& p) { p.removeFromParent(); }, true},
    {"remove itself twice", [](Panel& p) { p.removeFromParent(), p.removeFromParent(); }, true},
    {"remove its parent", [](Panel& p) { p.neighbour().parent()->removeFromParent(); }, true},
    {"remove all children of its parent", [](Panel& p) { p.neighbour().parent()->removeAllChildren(); },
     true},
    {"start again, then close", [](Panel& p) { p.startAgain(), p.removeFromParent(); }, true},
    {"change the scene", [](Panel&) { Stage::runScene(Scene::create()); }, true},
    {"open the next panel and close",
     [](Panel& p) {
         p.neighbour().parent()->addChild(make<Panel>([](Panel& next) { next.removeFromParent(); }), -1);
         p.removeFromParent();
     },
     true},
    {"remove its neighbour", [](Panel& p) { p.neighbour().removeFromParent(); }, false},
    {"remove its children", [](Panel& p) { p.removeAllChildren(); }, false},
    {"move below its neighbour", [](Panel& p) { p.neighbour().addChild(&p); }, false},
    {"leave and come back",
     [](Panel& p) {
         p.removeFromParentAndCleanup(false);
         p.neighbour().parent()->addChild(&p);
     },
     false},
    {"come back cleaned up and start again",
     [](Panel& p) {
         p.removeFromParent();
         p.neighbour().parent()->addChild(&p);
         p.startAgain();
     },
     false},
    {"stop all and start again", [](Panel& p) { p.stopAllActions(), p.unscheduleAll(), p.startAgain(); },
     false},
    {"pause, stop, run, resume",
     [](Panel& p) { p.pause(), p.stopAllActions(), p.run(forever(delay(0))), p.resume(); }, false},
};

class LifetimeTest : public SceneFixture {};

RefPtr<Node> kept;  // destroyed at exit, so the engine's lists must still exist then

TEST_F(LifetimeTest, EveryOperationInEveryCallback) {
    for (const Callback& callback : callbacks)
        for (const Operation& operation : operations) {
            SCOPED_TRACE(std::string(operation.name) + " in: " + callback.name);
            scene = Scene::create();
            Stage::runScene(scene.get());
            Node* window = addNode();
            window->addChild(Node::create());

            bool ended = false;
            const auto mustNotFire = [&ended](float = 0) { EXPECT_FALSE(ended) << "fired after its end"; };
            Panel* panel = make<Panel>([&](Panel& p) {
                operation.run(p);
                ended = operation.ends;
            });
            const WeakPtr<Panel> watched(panel);
            panel->weakNeighbour = window->children().front();
            // Actions and timers before and after the tested callback, on the panel and on its child.
            Node* child = panel->children().front();
            for (Node* node : {child, static_cast<Node*>(panel)}) node->run(forever(call(mustNotFire)));
            child->schedule("before", mustNotFire);
            callback.install(*panel);
            for (Node* node : {child, static_cast<Node*>(panel)}) {
                node->run(forever(call(mustNotFire)));
                node->schedule("after", mustNotFire, 0.1f);
            }
            scene = nullptr;  // now only the stage owns the scene
            window->addChild(panel);
            frames(4);
            EXPECT_TRUE(ended || !operation.ends);
            EXPECT_TRUE(!watched || (!operation.ends && watched->done()));
        }
}

TEST_F(LifetimeTest, AProgramMayExitAtAnyMoment) {
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    const auto leave = [&] {
        kept = Node::create();
        for (Node* node : {kept.get(), addNode()}) {
            node->run(forever(delay(1)));
            node->schedule("tick", [](float) {});
        }
        frames(1);
        scene->scheduleOnce("exit", [](float) { std::exit(0); }, 0);
        frames(1);
    };
    EXPECT_EXIT(leave(), testing::ExitedWithCode(0), "");
}

}  // namespace
