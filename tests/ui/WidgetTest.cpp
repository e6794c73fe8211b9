#include "engine/core/Clock.h"
#include "engine/widget/ScrollView.h"
#include "game/park/GameHud.h"
#include "game/ui/AlertView.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/PaymentGuard.h"
#include "game/ui/ScrollableButton.h"
#include "game/ui/StorePanel.h"
#include "tests/park/IslandGame.h"

using namespace engine;

namespace {

class WidgetTest : public IslandGame {
protected:
    void ask(Node* owner) {
        showAlert("Quit?", "Your battle will be lost.",
                  {{"YES", [this] { log += "yes"; }}, {"NO", [this] { log += "no"; }}}, owner);
        pass(0.1f);
    }
    std::string log;
};

TEST_F(WidgetTest, AnAlertAnswersAnOwnerThatStillExists) {
    const RefPtr<Node> owner = Node::create();
    GameHud::current()->addChild(owner.get());
    ask(owner.get());
    EXPECT_EQ(player->tap("NO"), "");
    EXPECT_EQ(player->refuse("Quit?"), "");
    ask(owner.get());
    EXPECT_EQ(player->tap({360, 100}), "");  // beside the alert
    EXPECT_EQ(player->refuse("Quit?"), "");

    // An alert with answers closes when its owner is removed, a mere message stays.
    ask(owner.get());
    owner->removeFromParent();
    pass(0.3f);
    EXPECT_EQ(player->refuse("Quit?"), "");
    EXPECT_EQ(log, "no");
    showAlert("Locked!", "Come back later.", {}, owner.get());
    pass(0.3f);
    EXPECT_EQ(player->expect("Locked!"), "");
}

TEST_F(WidgetTest, AnAlertBringsAHiddenHudBack) {
    GameHud::hideGameHud();
    ask(nullptr);
    EXPECT_EQ(player->tap("YES"), "");
    EXPECT_EQ(log, "yes");
}

TEST_F(WidgetTest, APaymentGuardWaitsWhileThePlayerKeepsTappingButNotForEver) {
    Node* button = GameHud::current()->add(Node::create(), {});
    const auto secondsOfTapping = [&](float pause) {
        float seconds = 0;
        for (PaymentGuard::protect(*button); !PaymentGuard::allows(*button); seconds += pause) pass(pause);
        return seconds;
    };
    EXPECT_NEAR(secondsOfTapping(2.1f), 2.1f, 0.01f);
    EXPECT_NEAR(secondsOfTapping(0.3f), 3, 0.01f);
}

TEST_F(WidgetTest, APanelCleansUpOnceAlsoInsideAnother) {
    struct Counting : StorePanel {
        void onClose() override { ++closeCount; }
        int closeCount = 0;
    };
    const RefPtr<Counting> outer = make<Counting>(), inner = make<Counting>();
    outer->addChild(inner.get());
    showOnHud(outer.get());
    EXPECT_EQ(StorePanel::findOpen<Counting>(), inner.get());
    outer->close();
    outer->close();
    inner->close();
    EXPECT_EQ(outer->closeCount, 1);
    EXPECT_EQ(inner->closeCount, 1);
    EXPECT_EQ(StorePanel::findOpen<Counting>(), nullptr);
}

TEST_F(WidgetTest, ACountdownFollowsTheClockAndEndsOnce) {
    CountdownLabel* label =
        GameHud::current()->add(CountdownLabel::create(20, NumberTexts::getTimeString), {});
    label->runUntil(WallClock::now() + 1, [this] { log += "first"; });
    label->runUntil(WallClock::now() + 3600, [this] { log += "second"; });
    pass(2);
    EXPECT_EQ(log, "");
    WallClock::moveBy(7200);
    pass(2);
    EXPECT_EQ(log, "second");
    EXPECT_EQ(label->secondsLeft(), 0);
}

TEST_F(WidgetTest, AListButtonIsPressedByATapButNotByAScrollingFinger) {
    ScrollView* list = ScrollView::create({720, 600});
    list->setContainerSize({720, 2000});
    list->scrollToStart();
    std::vector<ScrollableButton*> buttons;
    int pressed = 0;
    for (const float fromTop : {300.f, 500.f}) {
        ScrollableButton* button = ScrollableButton::create("Replace/Button/btn-rect-green.png");
        button->setCallback([&pressed](Ref*) { ++pressed; });
        buttons.push_back(list->add(button, {360, 2000 - fromTop}));
    }
    GameHud::current()->addChild(list, 50);
    pass(0.1f);
    const auto placeOf = [](const Node* node) { return onScreen(node->toWorld({0, 0})); };

    EXPECT_EQ(player->tap(placeOf(buttons[0])), "");
    EXPECT_EQ(pressed, 1);
    const Vec2 start = placeOf(buttons[0]);
    EXPECT_EQ(player->drag(start, start - Vec2{0, 150}, 0.3f), "");
    pass(2);
    EXPECT_LT(placeOf(buttons[0]).y, start.y - 50);
    EXPECT_EQ(pressed, 1);

    // A button that is removed while being pressed doesn't block the others.
    buttons[0]->setCallback([](Ref* button) { static_cast<Node*>(button)->removeFromParent(); });
    EXPECT_EQ(player->tap(placeOf(buttons[0])), "");
    EXPECT_EQ(player->tap(placeOf(buttons[1])), "");
    EXPECT_EQ(pressed, 2);
}

}  // namespace
