#include "engine/widget/ScrollView.h"
#include "game/park/GameHud.h"
#include "game/ui/AlertView.h"
#include "game/ui/ScrollableButton.h"
#include "tests/park/IslandGame.h"

using namespace engine;

namespace {

class Answers : public Node, public AlertViewDelegate {
public:
    void alertViewCallBack(int tag, int button) override { heard.emplace_back(tag, button); }
    std::vector<std::pair<int, int>> heard;
};

class WidgetTest : public IslandGame {
protected:
    void ask(const Delegate<AlertViewDelegate>& delegate, int tag) {
        AlertView* alert = AlertView::create("Quit?", "Your battle will be lost.", delegate);
        alert->addButtonWithTitle("YES");
        alert->addButtonWithTitle("NO");
        alert->alertTag = tag;
        alert->show();
        pass(0.1f);
    }
};

TEST_F(WidgetTest, AnAlertTellsTheAnswerToWhoIsStillThere) {
    RefPtr<Answers> answers = make<Answers>();
    GameHud::current()->addChild(answers.get());
    ask(answers.get(), 3);
    EXPECT_EQ(player->tap("NO"), "");
    EXPECT_EQ(player->refuse("Quit?"), "");
    ask(answers.get(), 4);
    EXPECT_EQ(player->tap({360, 100}), "");  // beside it
    EXPECT_EQ(player->refuse("Quit?"), "");
    EXPECT_EQ(answers->heard, (std::vector{std::pair{3, 1}}));

    ask(answers.get(), 5);
    answers->removeFromParent();
    answers = nullptr;
    pass(0.1f);
    EXPECT_EQ(player->tap("YES"), "");
    EXPECT_EQ(player->refuse("Quit?"), "");
}

TEST_F(WidgetTest, AListButtonIsPressedByATapButNotByAScrollingFinger) {
    ScrollView* list = ScrollView::create({720, 600});
    list->setContainerSize({720, 2000});
    list->showStart();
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

    // One that goes under the finger doesn't keep the others from being pressed.
    buttons[0]->setCallback([](Ref* button) { static_cast<Node*>(button)->removeFromParent(); });
    EXPECT_EQ(player->tap(placeOf(buttons[0])), "");
    EXPECT_EQ(player->tap(placeOf(buttons[1])), "");
    EXPECT_EQ(pressed, 2);
}

}  // namespace
