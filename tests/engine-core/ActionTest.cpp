#include <cmath>

#include "tests/engine-core/SceneFixture.h"

using namespace engine;

namespace {

class ActionTest : public SceneFixture {
protected:
    Node* node = addNode();
    std::string log;
    ActionPtr logs(const char* text) {
        return call([this, text] { log += text; });
    }
};

// `frames` is the number of frames of 0.1 s after the action's first one, which doesn't advance it.
TEST_F(ActionTest, EveryActionReachesItsValue) {
    struct Case {
        const char* name;
        ActionPtr action;
        int frames;
        std::function<double(Node&)> value;
        double expected;
    };
    const auto x = [](Node& n) { return n.x(); };
    const auto y = [](Node& n) { return n.y(); };
    const auto angle = [](Node& n) { return n.rotation(); };
    const auto opacity = [](Node& n) { return n.opacity(); };
    const Case cases[] = {
        {"move to, half way", moveTo(1, {30, 0}), 5, x, 20},
        {"move to", moveTo(1, {30, 0}), 11, x, 30},
        {"move by", moveBy(1, {30, 0}), 11, x, 40},
        {"no length", moveTo(0, {30, 0}), 0, x, 30},
        {"negative length", moveTo(-1, {30, 0}), 0, x, 30},
        {"jump, top of the first hop", jumpBy(1, {0, 0}, 8, 2), 0, y, 20},
        {"jump to, first top", jumpTo(0.8f, {10, 20}, 8, 2), 2, y, 28},
        {"jump lands", jumpBy(1, {7, 0}, 8, 2), 11, y, 20},
        {"curve by", curveBy(1, {0, 0}, {0, 0}, {80, 0}), 5, x, 20},
        {"curve to", curveTo(1, {0, 0}, {0, 0}, {80, 5}), 11, y, 5},
        {"scale to", scaleTo(1, -1, 3), 5, [](Node& n) { return n.scaleX(); }, 0},
        {"scale by", scaleBy(1, 3), 11, [](Node& n) { return n.scaleY(); }, 3},
        {"rotate to, the short way", rotateTo(1, 270), 5, angle, -30},
        {"rotate to, several turns", rotateTo(1, 4380), 11, angle, 4020},
        {"rotate by", rotateBy(1, 720), 11, angle, 1110},
        {"turn", turnTo(1, 90), 5, [](Node& n) { return n.turn(); }, 45},
        {"fade", fadeTo(1, 55), 5, opacity, 155},
        {"fade out and in", sequence(fadeOut(0.1f), fadeIn(0.2f)), 2, opacity, 128},
        {"tint", tintTo(1, black), 11, [](Node& n) { return n.color().g; }, 0},
        {"ease out", easeOut(moveBy(1, {100, 0}), 2), 5, x, 10 + 100 * std::sqrt(0.5)},
        {"ease in", easeIn(moveBy(1, {100, 0}), 2), 5, x, 35},
        {"sine in", easeSineIn(moveBy(1, {100, 0})), 5, x, 10 + 100 * (1 - std::sqrt(0.5))},
        {"cubic out", easeCubicOut(moveBy(1, {100, 0})), 5, x, 97.5},
        {"back in", easeBackIn(moveBy(1, {100, 0})), 5, x, 10 - 8.7698},
        {"back out", easeBackOut(moveBy(1, {100, 0})), 5, x, 110 + 8.7698},
        {"eased end", easeSineIn(moveTo(1, {0.1f, 0})), 11, x, 0.1f},
        {"repeat", repeat(moveBy(0.1f, {1, 0}), 3), 9, x, 13},
        {"together lasts as long as the longest",
         sequence(together(delay(0.2f), delay(0.5f)), moveBy(0.1f, {1, 0})), 6, x, 11},
    };
    for (const Case& c : cases) {
        node->stopAllActions();
        node->setPosition(10, 20);
        node->setRotation(390);
        node->setTurn(0);
        node->setScale(1);
        node->setOpacity(255);
        node->setColor(white);
        node->run(c.action);
        EXPECT_EQ(node->x(), 10) << c.name << ": nothing runs in the call";
        frames(1 + c.frames);
        EXPECT_NEAR(c.value(*node), c.expected, 0.02) << c.name;
    }
}

TEST_F(ActionTest, MovesAddToWhatOthersDo) {
    node->run(moveBy(1, {100, 0}));
    node->run(moveTo(1, {0, 50}));
    frames(6);
    EXPECT_NEAR(node->x(), 50, 1e-3);
    node->setPosition(1000, 0);
    frames(5);
    EXPECT_NEAR(node->x(), 1050, 1e-2);
    EXPECT_NEAR(node->y(), 25, 1e-3);
}

TEST_F(ActionTest, RotateToTurnsSteadilyOneWay) {
    node->run(forever(
        sequence(rotateTo(0.25f, 180), rotateTo(0.25f, 360))));  // both rotations end between two frames
    float last = 0;
    frames(1);
    for (int i = 0; i < 30; ++i) {
        frames(1);
        EXPECT_NEAR(std::fmod(node->rotation() - last + 360, 360.f), 72, 0.01);
        last = node->rotation();
    }
}

TEST_F(ActionTest, StepsWithoutLengthRunInTheSameFrameAndOverTimeIsKept) {
    node->run(sequence(logs("a"), delay(0), logs("b"), delay(0.25f), logs("c"), delay(0.04f), logs("d"),
                       delay(0.02f), logs("e")));
    EXPECT_EQ(log, "");
    frames(1);
    EXPECT_EQ(log, "ab");
    frames(2);
    EXPECT_EQ(log, "ab");
    frames(1);
    EXPECT_EQ(log, "abcd");
    frames(1);
    EXPECT_EQ(log, "abcde");
    EXPECT_EQ(node->runningActions(), 0);
}

TEST_F(ActionTest, AnEndlessRepeatWithoutLengthRunsOnceAFrame) {
    node->run(forever(sequence(logs("a"), delay(0), logs("b"))));
    frames(3);
    EXPECT_EQ(log, "ababab");
}

TEST_F(ActionTest, WhatFollowsRemoveSelfStillRunsInThatFrame) {
    node->run(sequence(removeSelf(), logs("a"), delay(0), logs("b"), delay(0.1f), logs("never")));
    node->run(logs("never"));
    frames(5);
    EXPECT_EQ(log, "ab");
}

TEST_F(ActionTest, EndInTheOrderOfTheirStart) {
    for (const char* text : {"a", "b", "c"}) node->run(sequence(delay(0.1f), logs(text)));
    frames(2);
    EXPECT_EQ(log, "abc");
}

TEST_F(ActionTest, WaitOutsideTheSceneAndGoOnInside) {
    const RefPtr<Node> figure = Node::create();
    figure->run(sequence(logs("a"), delay(0.3f), logs("b")));
    frames(5);
    EXPECT_EQ(log, "");
    scene->addChild(figure.get());
    frames(2);
    figure->removeFromParentAndCleanup(false);
    frames(5);
    EXPECT_EQ(log, "a");
    scene->addChild(figure.get());
    frames(2);
    EXPECT_EQ(log, "ab");
}

TEST_F(ActionTest, PauseHoldsTheNodeButNotWhatStartsAfterStoppingAll) {
    Node* child = Node::create();
    node->addChild(child);
    child->run(logs("child "));
    node->run(logs("waits "));
    node->pause();
    node->run(logs("too "));
    frames(2);
    EXPECT_EQ(log, "child ");
    node->resume();
    frames(1);
    EXPECT_EQ(log, "child waits too ");
    node->pause();
    node->run(logs("stopped "));
    node->stopAllActions();
    node->run(logs("hurt"));
    frames(2);
    EXPECT_EQ(log, "child waits too hurt");
}

TEST_F(ActionTest, StopByTagStopsAllOfThem) {
    const ActionPtr other = forever(logs("x"));
    for (int i = 0; i < 3; ++i) {
        const ActionPtr action = forever(logs("y"));
        action->setTag(4);
        node->run(action);
        if (i == 1) node->run(other);
    }
    node->stopActionsByTag(4);
    frames(1);
    EXPECT_EQ(log, "x");
    node->stopAction(other.get());
    node->stopAction(other.get());
    EXPECT_EQ(node->runningActions(), 0);
}

TEST_F(ActionTest, AFinishedActionRunsAgainOnAnyNode) {
    const ActionPtr walk = sequence(moveBy(0.1f, {5, 0}), logs("."));
    Node* other = addNode();
    for (Node* walker : {node, other, node}) {
        walker->run(walk);
        frames(2);
    }
    EXPECT_EQ(log, "...");
    EXPECT_EQ(node->x(), 10);
    node->run(walk);
    other->run(walk);  // an action runs on one node at a time, so it leaves the first
    EXPECT_EQ(node->runningActions(), 0);
    frames(2);
    EXPECT_EQ(other->x(), 10);
}

TEST_F(ActionTest, FollowKeepsTheTargetInTheMiddleWithinLimits) {
    Stage::setWindow({100, 100}, {0, 0, 100, 100});
    Node* target = Node::create();
    node->addChild(target);
    node->run(follow(target, {0, 0, 500, 100}));
    for (const auto& [place, expected] : {std::pair{10, 0}, {200, -150}, {490, -400}}) {
        target->setPosition(static_cast<float>(place), 30);
        frames(1);
        EXPECT_EQ(node->position(), (Vec2{static_cast<float>(expected), 0}));
    }
    target->removeFromParent();
    frames(1);
    EXPECT_EQ(node->runningActions(), 0);
}

}  // namespace
