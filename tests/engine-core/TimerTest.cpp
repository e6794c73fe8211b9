#include <cmath>

#include "engine/core/EngineThread.h"
#include "tests/engine-core/SceneFixture.h"

using namespace engine;

namespace {

class TimedNode : public Node {
public:
    void tick(float seconds) {
        ++ticks;
        lastSeconds = seconds;
    }
    void once(float) {
        ++ticks;
        if (ticks < 3) scheduleOnce(&TimedNode::once, 0);
    }
    void update(float) override { ++updates; }
    int ticks = 0, updates = 0;
    float lastSeconds = 0;
};

class TimerTest : public SceneFixture {
protected:
    void SetUp() override {
        SceneFixture::SetUp();
        node = make<TimedNode>();
        scene->addChild(node);
    }
    TimedNode* node = nullptr;
};

TEST_F(TimerTest, CallsOnceAnIntervalAndCarriesTheRest) {
    struct Case {
        float interval;
        int frames, calls;
    };
    for (const Case& c :
         {Case{0, 5, 5}, Case{0.01f, 5, 5}, Case{0.5f, 4, 0}, Case{0.25f, 10, 4}, Case{1, 30, 3}}) {
        node->ticks = 0;
        node->schedule(&TimedNode::tick, c.interval);
        frames(c.frames);
        EXPECT_EQ(node->ticks, c.calls) << c.interval;
        node->unschedule(&TimedNode::tick);
        EXPECT_FALSE(node->isScheduled(&TimedNode::tick));
    }
    node->schedule(&TimedNode::tick, 0.25f);
    frames(3);
    EXPECT_NEAR(node->lastSeconds, 0.3f, 1e-5);
}

TEST_F(TimerTest, RepeatsOnceMoreThanAsked) {
    int calls = 0;
    node->scheduleTimes("count", [&](float) { ++calls; }, 0.1f, 10, 0.5f);
    frames(4);
    EXPECT_EQ(calls, 0);
    frames(20);
    EXPECT_EQ(calls, 11);
}

TEST_F(TimerTest, ASecondRequestJoinsAnEndlessTimerAndReplacesAOneShot) {
    node->schedule(&TimedNode::tick, 1);
    frames(5);
    node->schedule(&TimedNode::tick, 0.7f);  // keeps the time that has already passed
    frames(2);
    EXPECT_EQ(node->ticks, 1);
    node->unscheduleAll();
    std::string called;
    node->scheduleOnce("end", [&](float) { called += "first"; }, 0.2f);
    frames(1);
    node->scheduleOnce("end", [&](float) { called += "second"; }, 0.3f);
    frames(2);
    EXPECT_EQ(called, "");
    frames(5);
    EXPECT_EQ(called, "second");
}

TEST_F(TimerTest, AOneShotMaySetItselfAgainForTheNextFrame) {
    node->scheduleOnce(&TimedNode::once, 0);
    for (int calls : {1, 2, 3, 3}) {
        frames(1);
        EXPECT_EQ(node->ticks, calls);
    }
}

TEST_F(TimerTest, WaitsOutsideTheSceneAndWhilePaused) {
    node->schedule(&TimedNode::tick, 0.3f);
    node->scheduleUpdate();
    frames(1);
    node->pause();
    frames(5);
    node->resume();
    node->removeFromParentAndCleanup(false);
    const RefPtr<Node> kept(node);
    frames(5);
    scene->addChild(node);
    Stage::setPaused(true);
    frames(5);
    Stage::setPaused(false);
    Stage::frame(0.5f);  // the first frame after a pause counts as 1/60 s
    EXPECT_EQ(node->ticks, 0);
    frames(2);
    EXPECT_EQ(node->ticks, 1);
    EXPECT_EQ(node->updates, 4);
    node->removeFromParent();
    scene->addChild(node);
    frames(5);
    EXPECT_EQ(node->updates, 4);
}

TEST_F(TimerTest, AHeldNodeWaitsWithItsChildrenWhileTheQuestionIsOpen) {
    auto* child = make<TimedNode>();
    node->addChild(child);
    auto* other = make<TimedNode>();
    scene->addChild(other);
    for (TimedNode* each : {node, child, other}) {
        each->scheduleUpdate();
        each->run(moveBy(1, {10, 0}));
    }
    frames(1);
    Node* question = addNode();
    Stage::pauseWhileOpen(*node, *question);
    frames(3);
    question->removeFromParent();
    frames(2);
    for (const TimedNode* held : {node, child}) {
        EXPECT_EQ(held->updates, 3);
        EXPECT_NEAR(held->x(), 2, 0.01);
    }
    EXPECT_EQ(other->updates, 6);
    EXPECT_NEAR(other->x(), 5, 0.01);
}

TEST_F(TimerTest, AFrameHasItsOrderAndLimits) {
    std::string log;
    runOnEngineThread([&] { log += "posted "; });
    node->scheduleOnce("interval", [&](float) { log += "interval "; }, 0);
    node->schedule("every",
                   [&](float seconds) { log += "every" + std::to_string(std::lround(seconds * 100)) + " "; });
    node->run(call([&] { log += "action "; }));
    Stage::atFrameEnd([&] { log += "end"; });
    Stage::frame(3);
    EXPECT_EQ(log, "action every10 interval posted end");
}

}  // namespace
