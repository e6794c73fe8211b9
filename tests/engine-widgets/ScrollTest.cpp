#include <map>

#include "engine/widget/TableView.h"
#include "tests/engine-widgets/TouchFixture.h"

using namespace engine;

namespace {

// A 600 x 800 view at the window's origin, with a container of 600 x 3000, scrolled to its top.
class ScrollTest : public TouchFixture {
protected:
    class Reports : public Node, public ScrollViewDelegate {
    public:
        void scrollViewDidScroll(ScrollView*) override { ++scrolled; }
        void scrollViewDidScrollFinished(ScrollView*) override { ++finished; }
        int scrolled = 0, finished = 0;
    };

    void SetUp() override {
        reports = make<Reports>();
        scene().addChild(reports);
        view = ScrollView::create({600, 800});
        view->setContainerSize({600, 3000});
        view->scrollToStart();
        view->setDelegate(reports);
        scene().addChild(view);
    }
    float scrolledFromTop() const { return view->offset().y - view->minimumOffset().y; }  // in points
    void waitForRest() {
        for (int i = 0; i < 600 && view->isMoving(); ++i) pass(frameSeconds);
        EXPECT_FALSE(view->isMoving());
    }

    Reports* reports = nullptr;
    ScrollView* view = nullptr;
};

TEST_F(ScrollTest, WhatIsAddedGoesIntoTheContainer) {
    Node* child = Node::create();
    view->addChild(child, 3, "child");
    EXPECT_EQ(child->parent(), view->container());
    EXPECT_EQ(view->childByName("child"), child);
    view->removeAllChildren();
    EXPECT_EQ(child->parent(), nullptr);
    EXPECT_EQ(view->container()->parent(), view);
}

TEST_F(ScrollTest, ContentFollowsTheFingerThenRunsOut) {
    drag({300, 300}, {0, 20}, 5, false);
    EXPECT_EQ(scrolledFromTop(), 80) << "the first step told the drag from a tap";
    EXPECT_EQ(reports->finished, 0);
    TouchDispatcher::ended(0, {300, 400});
    pass(0.1f);
    EXPECT_GT(scrolledFromTop(), 150) << "flung at 1200 points a second";
    waitForRest();
    EXPECT_GT(scrolledFromTop(), 400);
    EXPECT_LT(scrolledFromTop(), 700);
    EXPECT_EQ(reports->finished, 1);

    // A finger that stops before it is lifted doesn't fling the list, and one that only trembles taps.
    const float before = scrolledFromTop();
    drag({300, 300}, {0, 20}, 3, false);
    pass(0.2f);
    TouchDispatcher::ended(0, {300, 360});
    waitForRest();
    EXPECT_NEAR(scrolledFromTop(), before + 40, 0.01f);
    reports->scrolled = 0;
    drag({300, 300}, {0, 2}, 5);
    waitForRest();
    EXPECT_EQ(reports->scrolled, 0);
    EXPECT_EQ(reports->finished, 2);
}

TEST_F(ScrollTest, EdgesGiveWayAndBounceBack) {
    drag({300, 700}, {0, -50}, 9, false);
    EXPECT_LT(scrolledFromTop(), -100);
    EXPECT_GT(scrolledFromTop(), -250) << "less than the finger's way";
    TouchDispatcher::ended(0, {300, 250});
    waitForRest();
    EXPECT_EQ(scrolledFromTop(), 0);

    view->setBouncing(false);
    drag({300, 700}, {0, -50}, 9);
    EXPECT_EQ(scrolledFromTop(), 0);
    view->setOffset({0, 500});
    EXPECT_EQ(view->offset(), (Vec2{0, 0}));
    view->setBouncing(true);
    view->setOffset({0, 500});
    EXPECT_EQ(view->offset(), (Vec2{0, 500})) << "taken as given";
}

TEST_F(ScrollTest, PinchKeepsWhatLiesBetweenTheFingers) {
    view->setContainerSize({3000, 3000});
    view->setZoomLimits(0.5f, 1.5f);
    view->setOffset({-1000, -1000});
    const Vec2 middle{300, 400};
    const Vec2 inContainer = view->container()->toNode(middle);
    const auto spread = [&](float half) {
        TouchDispatcher::moved(0, middle - Vec2{half, 0});
        TouchDispatcher::moved(1, middle + Vec2{half, 0});
    };
    TouchDispatcher::began(0, middle - Vec2{100, 0});
    TouchDispatcher::began(1, middle + Vec2{100, 0});
    for (float half = 100; half <= 130; half += 5) spread(half);
    EXPECT_GT(view->zoom(), 1.15f);
    EXPECT_LT(view->zoom(), 1.3f);
    EXPECT_LT(view->container()->toNode(middle).distance(inContainer), 3);
    spread(280);
    EXPECT_EQ(view->zoom(), 1.5f);

    // The remaining finger continues to drag without a jump.
    const Vec2 before = view->offset();
    TouchDispatcher::ended(1, middle + Vec2{280, 0});
    TouchDispatcher::moved(0, middle - Vec2{270, 0});
    EXPECT_EQ(view->offset(), before + Vec2(10, 0));
}

TEST_F(ScrollTest, ForgottenTouchesNeitherJumpNorFling) {
    drag({300, 300}, {0, 30}, 5, false);
    const float before = scrolledFromTop();
    view->forgetTouches();
    view->pause();
    TouchDispatcher::moved(0, {300, 900});
    pass(0.2f);
    view->forgetTouches();
    view->resume();
    TouchDispatcher::moved(0, {300, 950});
    TouchDispatcher::ended(0, {300, 1000});
    pass(0.5f);
    EXPECT_EQ(scrolledFromTop(), before);
}

TEST_F(ScrollTest, MovesByCodeEndOnTheirTarget) {
    view->pause();
    view->moveOffset({0, -1000}, 0.5f);
    view->setZoomLimits(0.5f, 2);
    view->moveZoom(2, 0.3f);
    pass(0.25f);
    EXPECT_GT(view->offset().y, -2200);
    EXPECT_LT(view->offset().y, -1000);
    pass(0.4f);
    EXPECT_EQ(view->offset(), (Vec2{0, -1000}));
    EXPECT_EQ(view->zoom(), 2);
    EXPECT_EQ(reports->finished, 0) << "only the player's moves are reported as finished";
}

TEST_F(ScrollTest, ARowInsideAPageTakesSidewaysDrags) {
    ScrollView* row = ScrollView::create({600, 200});
    row->setContainerSize({2000, 200});
    row->setDirection(ScrollView::Direction::horizontal);
    row->setSwallowsTouches(false);
    row->setPosition(0, 2700);
    view->setDirection(ScrollView::Direction::vertical);
    view->addChild(row);
    drag({300, 600}, {-30, 5}, 5, false);
    EXPECT_EQ(row->offset(), (Vec2{-120, 0}));
    EXPECT_EQ(scrolledFromTop(), 0);
    TouchDispatcher::cancelAll();
    drag({300, 600}, {-5, 30}, 5, false);
    EXPECT_EQ(row->offset(), (Vec2{-120, 0}));
    EXPECT_EQ(scrolledFromTop(), 120);
}

TEST_F(ScrollTest, ButtonsInsideTellATapFromADrag) {
    std::vector<bool> dragged;
    TouchListener listener;
    listener.swallows = false;
    listener.began = [](Touch*, Event*) { return true; };
    listener.ended = [&](Touch* touch, Event*) { dragged.push_back(touch->isDragged()); };
    Node* button = Node::create();
    button->addTouchListener(listener);
    view->addChild(button);
    tap({300, 300});
    drag({300, 300}, {0, 30}, 5);
    pass(0.1f);
    tap({300, 300});  // only stops the moving view
    EXPECT_EQ(dragged, (std::vector<bool>{false, true, true}));
    EXPECT_FALSE(view->isMoving());
}

TEST_F(ScrollTest, TouchesOutsideTheViewReachNothingInside) {
    int touches = 0;
    Node* inside = Node::create();
    TouchListener listener;
    listener.began = [&](Touch*, Event*) { return ++touches, false; };
    inside->addTouchListener(listener);
    view->addChild(inside);
    tap({300, 900});
    EXPECT_EQ(touches, 0);
    tap({300, 300});
    EXPECT_EQ(touches, 1);
    view->setClipping(false);
    passDoubleTapTime();
    tap({300, 900});
    EXPECT_EQ(touches, 2);
}

class TableTest : public TouchFixture {
protected:
    class Source : public Node, public TableViewDataSource {
    public:
        std::ptrdiff_t numberOfCellsInTableView(TableView*) override { return count; }
        Size tableCellSizeForIndex(TableView*, std::ptrdiff_t index) override {
            return index == 1 ? Size{100, 200} : Size{100, 100};
        }
        TableViewCell* tableCellAtIndex(TableView* table, std::ptrdiff_t) override {
            ++filled;
            if (TableViewCell* free = table->freeCell()) return free;
            return ++made, TableViewCell::create();
        }
        std::ptrdiff_t count = 50;
        int made = 0, filled = 0;
    };

    void SetUp() override {
        source = make<Source>();
        scene().addChild(source);
        table = TableView::create(source, {100, 450});
        scene().addChild(table);
    }
    // The visible rows, each with the distance of its upper edge from the view's upper edge.
    std::map<std::ptrdiff_t, float> shown() const {
        std::map<std::ptrdiff_t, float> result;
        for (std::ptrdiff_t i = 0; i < source->count; ++i)
            if (const TableViewCell* cell = table->cellAt(i))
                result[i] = 450 - cell->toWorld({0, i == 1 ? 200.f : 100.f}).y;
        return result;
    }
    using Rows = std::map<std::ptrdiff_t, float>;
    Source* source = nullptr;
    TableView* table = nullptr;
};

TEST_F(TableTest, FillsFromTheTopAndReusesCells) {
    EXPECT_EQ(shown(), (Rows{{0, 0}, {1, 100}, {2, 300}, {3, 400}}));
    table->scrollToCell(10, false);
    EXPECT_EQ(shown(), (Rows{{10, 0}, {11, 100}, {12, 200}, {13, 300}, {14, 400}}));
    table->scrollToCell(49, false);
    EXPECT_EQ(shown().rbegin()->second, 350) << "the last row stands at the bottom";
    EXPECT_LE(source->made, 5);
}

TEST_F(TableTest, ATableThatEndsAtTheSafeAreaShowsRowsBelowIt) {
    Stage::setWindow({640, 1136}, {0, 60, 640, 1076});
    TableView* list = TableView::create(source, {100, 450});
    list->setPosition(200, 60);
    scene().addChild(list);
    EXPECT_TRUE(list->cellAt(4)) << "it begins at the view's lower edge";
    EXPECT_TRUE(list->admitsTouch({250, 30}));
    EXPECT_FALSE(list->admitsTouch({250, 520}));
    list->scrollToCell(49, false);
    EXPECT_EQ(list->cellAt(49)->toWorld({}).y, 60) << "the last row can be seen whole";
}

TEST_F(TableTest, ReloadKeepsTheDistanceFromTheStart) {
    table->scrollToCell(10, false);
    source->count = 30;
    table->reload();
    EXPECT_EQ(shown().begin()->first, 10);
    source->count = 12;
    table->reload();
    EXPECT_EQ(shown().rbegin()->first, 11) << "within the new limits";
    source->count = 2;
    table->reload();
    EXPECT_EQ(shown(), (Rows{{0, 0}, {1, 100}})) << "a short table stands at the top";
    source->count = 0;
    table->reload();
    EXPECT_EQ(shown(), Rows{});
}

TEST_F(TableTest, OneRowIsFilledAnewInItsPlace) {
    const Rows before = shown();
    const int filled = source->filled;
    TableViewCell* cell = table->cellAt(1);
    cell->setZ(5);
    table->reloadCell(1);
    table->reloadCell(40);  // not on screen
    EXPECT_EQ(source->filled, filled + 1);
    EXPECT_EQ(shown(), before);
    EXPECT_EQ(table->cellAt(1), cell);
    EXPECT_EQ(cell->z(), 5);
}

TEST_F(TableTest, RowsGoSidewaysToo) {
    table->setDirection(ScrollView::Direction::horizontal);
    table->reload();
    EXPECT_EQ(table->cellAt(0)->toWorld(Vec2{}).x, 0);
    table->scrollToCell(5);
    pass(0.3f);
    EXPECT_EQ(table->cellAt(5)->toWorld(Vec2{}).x, 0);
    EXPECT_EQ(table->cellAt(4), nullptr);
}

TEST_F(TableTest, LosesItsSourceWithoutHarm) {
    source->removeFromParent();
    pass(0.1f);
    table->setOffset({0, 0});
    table->reload();
    EXPECT_EQ(table->cellAt(0), nullptr);
}

}  // namespace
