#include "tests/engine-widgets/TouchFixture.h"

using namespace engine;

namespace {

class TouchTest : public TouchFixture {
protected:
    // Adds a node that claims all touches on its rectangle and records their events.
    Node* add(Node& parent, const char* name, Rect where, bool swallows, int z = 0) {
        Node* node = place(parent, where.origin(), where.size(), z);
        node->setName(name);
        const auto record = [this, node](const char* what) {
            return [this, node, what](Touch*, Event* event) {
                EXPECT_EQ(event->currentTarget, node);
                events += node->name() + what + " ";
            };
        };
        TouchListener listener;
        listener.swallows = swallows;
        listener.began = [this, node](Touch* touch, Event*) {
            if (!node->covers(touch->location())) return false;
            events += node->name() + " ";
            return true;
        };
        listener.moved = record("-moved");
        listener.ended = record("-ended");
        listener.cancelled = record("-cancelled");
        node->addTouchListener(listener);
        return node;
    }
    std::string takeEvents() { return std::exchange(events, {}); }
    std::string events;
};

constexpr Rect all{0, 0, 640, 1136};

TEST_F(TouchTest, TheTopmostNodeIsCalledFirst) {
    Node* parent = add(scene(), "parent", all, false);
    add(*parent, "front", all, false, 1);
    Node* middle = add(*parent, "middle", all, false);
    add(*middle, "inMiddle", all, false);
    add(*parent, "behind", all, false, -1);
    add(scene(), "below", all, false, -5);
    TouchDispatcher::began(0, {10, 10});
    EXPECT_EQ(takeEvents(), "front inMiddle middle parent behind below ");
    middle->setZ(2);
    TouchDispatcher::began(0, {10, 10});
    EXPECT_EQ(takeEvents(),
              "front-cancelled inMiddle-cancelled middle-cancelled parent-cancelled behind-cancelled "
              "below-cancelled inMiddle middle front parent behind below ");
}

TEST_F(TouchTest, SwallowedTouchGoesNoFurther) {
    add(scene(), "low", all, true);
    add(scene(), "panel", {0, 0, 640, 600}, true);
    add(scene(), "button", {100, 100, 50, 50}, false);
    drag({110, 110}, {500, 0}, 1);
    EXPECT_EQ(takeEvents(), "button panel button-moved panel-moved button-ended panel-ended ");
    tap({10, 900});
    EXPECT_EQ(takeEvents(), "low low-ended ");
}

TEST_F(TouchTest, ANodeThatCoversAFingerCancelsItsTouch) {
    Node* list = add(scene(), "list", all, true);
    TouchDispatcher::began(0, {110, 110});
    add(*list, "row", all, true);  // its own content may move under the finger
    TouchDispatcher::ended(0, {110, 110});
    EXPECT_EQ(takeEvents(), "list list-ended ");
    passDoubleTapTime();
    TouchDispatcher::began(0, {110, 110});
    add(scene(), "panel", all, true);
    TouchDispatcher::ended(0, {110, 110});
    EXPECT_EQ(takeEvents(), "row row-cancelled ");
}

TEST_F(TouchTest, AFingerJustBesideSmallButtonsMeansTheNearest) {
    add(scene(), "panel", all, true);
    const auto addButton = [&](const std::string& name, Vec2 at, Size size) {
        Node* button = place(scene(), at, size);
        TouchListener listener;
        listener.hasSmallButtons = true;
        listener.hit = [button](Vec2 world) { return button->covers(world) ? button : nullptr; };
        listener.began = [=, this](Touch* touch, Event*) {
            if (!button->covers(touch->location())) return false;
            events += name;
            return true;
        };
        listener.aim = [button](Vec2 world) { return nearestPoint(button->worldBox(), world); };
        button->addTouchListener(listener);
    };
    addButton("card", {300, 60}, {200, 200});
    addButton("left", {100, 100}, {30, 30});
    addButton("right", {160, 100}, {30, 30});
    addButton("on card", {385, 100}, {30, 30});
    addButton("at edge", {610, 300}, {30, 30});
    for (const auto& [place, hit] : {std::pair{Vec2{140, 115}, "left"},
                                     {{150, 115}, "right"},
                                     {{175, 140}, "right"},
                                     {{175, 200}, "panel "},
                                     {{400, 140}, "on card"},
                                     {{575, 315}, "at edge"},
                                     {{560, 315}, "panel "},
                                     {{400, 200}, "card"}}) {
        TouchDispatcher::began(0, place);
        EXPECT_EQ(takeEvents(), hit) << place.x << " " << place.y;
        TouchDispatcher::cancelled(0);
        takeEvents();
    }
}

TEST_F(TouchTest, ASecondListenerOfASwallowingNodeIsNotAsked) {
    Node* node = place(scene(), {}, {});
    int asked = 0;
    for (const bool swallows : {true, false}) {
        TouchListener listener;
        listener.swallows = swallows;
        listener.began = [&](Touch*, Event*) { return ++asked, true; };
        node->addTouchListener(listener);
    }
    tap({5, 5});
    EXPECT_EQ(asked, 1);
}

TEST_F(TouchTest, HiddenNodesReceiveTouchesPausedAndRemovedOnesDont) {
    Node* node = add(scene(), "a", all, true);
    node->setVisible(false);
    tap({5, 5});
    EXPECT_EQ(takeEvents(), "a a-ended ");

    node->pause();
    tap({5, 5});
    EXPECT_EQ(takeEvents(), "");

    // Paused while a finger is down: no moves are delivered, and the touch ends as cancelled.
    node->resume();
    TouchDispatcher::began(0, {5, 5});
    node->pause();
    TouchDispatcher::moved(0, {6, 6});
    TouchDispatcher::ended(0, {6, 6});
    EXPECT_EQ(takeEvents(), "a a-cancelled ");

    node->resume();
    TouchDispatcher::began(0, {5, 5});
    node->removeFromParent();
    TouchDispatcher::ended(0, {6, 6});
    EXPECT_EQ(takeEvents(), "a ");
}

TEST_F(TouchTest, FingersAreSeparateAndRememberTheirPositions) {
    std::vector<Vec2> places;
    TouchListener listener;
    listener.began = [](Touch*, Event*) { return true; };
    listener.moved = [&](Touch* touch, Event*) {
        places = {touch->startLocation(), touch->previousLocation(), touch->location(),
                  touch->locationInView()};
    };
    scene().addTouchListener(listener);
    TouchDispatcher::began(1, {10, 10});
    TouchDispatcher::began(2, {500, 500});
    TouchDispatcher::moved(1, {20, 10});
    TouchDispatcher::moved(1, {30, 36});
    EXPECT_EQ(places, (std::vector<Vec2>{{10, 10}, {20, 10}, {30, 36}, {30, 1100}}));
}

TEST_F(TouchTest, BackgroundCancels) {
    add(scene(), "a", all, false);
    add(scene(), "b", all, false);
    TouchDispatcher::began(0, {5, 5});
    TouchDispatcher::began(1, {5, 5});
    takeEvents();
    Stage::setPaused(true);
    EXPECT_EQ(takeEvents(), "b-cancelled a-cancelled b-cancelled a-cancelled ");
    TouchDispatcher::ended(0, {5, 5});
    EXPECT_EQ(takeEvents(), "");
}

TEST_F(TouchTest, BackKeyReachesTopmostFirst) {
    const auto listen = [this](Node& node, const char* name) {
        node.addBackKeyListener([this, name](EventKeyboard::KeyCode key) {
            EXPECT_EQ(static_cast<int>(key), 6);
            events += name;
        });
    };
    Node* panel = place(scene(), {}, {});
    listen(scene(), "scene ");
    listen(*panel, "panel ");
    TouchDispatcher::backKeyReleased();
    EXPECT_EQ(takeEvents(), "panel scene ");
    panel->removeFromParent();
    TouchDispatcher::backKeyReleased();
    EXPECT_EQ(takeEvents(), "scene ");
}

// Scripts can find out what a tap would press without tapping.
TEST_F(TouchTest, ReachesTellsWhatATapWouldPress) {
    Node* low = add(scene(), "low", all, true);
    Node* button = add(scene(), "button", all, false);
    EXPECT_TRUE(TouchDispatcher::reaches(*button, {5, 5}));
    EXPECT_TRUE(TouchDispatcher::reaches(*low, {5, 5}));
    Node* alert = add(scene(), "alert", all, true);
    Node* ok = add(*alert, "ok", all, true);
    EXPECT_FALSE(TouchDispatcher::reaches(*low, {5, 5}));
    EXPECT_TRUE(TouchDispatcher::reaches(*alert, {5, 5})) << "a part of it counts";
    EXPECT_TRUE(TouchDispatcher::reaches(*ok, {5, 5}));
    EXPECT_EQ(takeEvents(), "");
}

}  // namespace
