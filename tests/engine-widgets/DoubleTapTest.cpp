// Tests which buttons the second tap of a double tap may press.
#include "engine/widget/Menu.h"
#include "tests/engine-widgets/TouchFixture.h"

using namespace engine;

namespace {

constexpr Vec2 finger{300, 500}, beside{330, 500}, farAway{300, 900};

class DoubleTapTest : public TouchFixture {
protected:
    // A panel over the whole window.
    static Node* addPanel(std::string_view name) {
        Node* panel = place(scene(), {}, {640, 1136});
        panel->setName(name);
        panel->addTouchListener({.began = [](Touch*, Event*) { return true; }});
        return panel;
    }
    MenuItem* addButton(Node& parent, const std::string& name, Vec2 where,
                        std::function<void()> tapped = {}) {
        auto* button = make<MenuItem>();
        button->setSize({60, 60});
        button->setName(name);
        button->setCallback([this, name, tapped](MenuItem*) {
            pressed += name + " ";
            if (tapped) tapped();
        });
        parent.add(Menu::create({button}), where);
        return button;
    }
    void tapTwice(Vec2 second = finger, float pause = 0.2f) {
        pressed.clear();
        tap(finger);
        pass(pause);
        tap(second);
    }
    std::string pressed;
};

TEST_F(DoubleTapTest, PressesNothingThatTheFirstTapHasOpened) {
    Node* shop = addPanel("shop");
    const auto open = [this] { addButton(*addPanel("offer"), "buy", finger); };
    addButton(*shop, "open", finger, open);
    tapTwice(beside);
    EXPECT_EQ(pressed, "open ");
    tap(finger);
    EXPECT_EQ(pressed, "open ") << "nor does the third tap in a row";
    passDoubleTapTime();
    tap(finger);
    EXPECT_EQ(pressed, "open buy ") << "a calm tap does";
    // Repeated tapping doesn't press it either, until the button has been visible for a while.
    open();
    int taps = 0;
    for (; taps < 20 && pressed == "open buy "; ++taps) {
        tap(finger);
        pass(0.2f);
    }
    EXPECT_GT(taps, 8);
    EXPECT_EQ(pressed, "open buy buy ");
}

// The first tap starts the game, and the player continues tapping immediately.
TEST_F(DoubleTapTest, AGamesFieldMissesOneTapAtMost) {
    int played = 0;
    addButton(scene(), "begin", finger, [&] {
        place(scene(), {}, {640, 1136})->addTouchListener({.began = [&](Touch*, Event*) {
            return ++played > 0;
        }});
    });
    for (int taps = 0; taps < 5; ++taps) {
        tap(finger);
        pass(0.1f);
    }
    EXPECT_EQ(played, 3);
}

TEST_F(DoubleTapTest, PressesNothingThatTheFirstTapHasUncovered) {
    addButton(scene(), "profile", finger);
    Node* panel = addPanel("panel");
    addButton(*panel, "close", finger, [panel] { panel->removeFromParent(); });
    tapTwice();
    EXPECT_EQ(pressed, "close ");
}

TEST_F(DoubleTapTest, PressesButtonsThatStayAndButtonsThatAreRebuilt) {
    Node* panel = addPanel("panel");
    const std::function<void()> refresh = [&] {
        panel->removeAllChildren();
        addButton(*panel, "raise", finger, refresh);
        addButton(*panel, "neighbour", finger + Vec2{60, 0});
    };
    refresh();
    for (int i = 0; i < 20; ++i) {
        tapTwice(finger, 0.1f);
        EXPECT_EQ(pressed, "raise raise ") << i;
    }
    tapTwice(finger + Vec2{40, 0});
    EXPECT_EQ(pressed, "raise neighbour ");
}

TEST_F(DoubleTapTest, AnswersOneAlertOnly) {
    const auto ask = [this](const char* question, const std::function<void()>& answered) {
        Node* alert = addPanel(question);
        addButton(*alert, "yes", finger, [alert, answered] {
            alert->removeFromParent();
            if (answered) answered();
        });
    };
    ask("Sell it?", [&] { ask("For so little?", {}); });
    tapTwice();
    EXPECT_EQ(pressed, "yes ");
}

TEST_F(DoubleTapTest, ClosesTheNextWindowFromTheSecondTapThere) {
    for (const char* name : {"last", "next", "first"}) {
        Node* window = addPanel(name);
        addButton(*window, "close", finger, [window] { window->removeFromParent(); });
    }
    for (int taps = 0; taps < 5; ++taps) {
        EXPECT_EQ(pressed.size(), std::string("close ").size() * ((taps + 1) / 2)) << taps;
        tap(finger);
        pass(0.2f);
    }
}

TEST_F(DoubleTapTest, OtherTouchesAreFree) {
    const auto cover = [this] {
        addButton(*addPanel("new"), "new", finger), addButton(scene(), "far", farAway);
    };
    addButton(scene(), "open", finger, cover);
    tapTwice(farAway);
    EXPECT_EQ(pressed, "open far ");
    passDoubleTapTime();
    drag(finger, {0, 40}, 3);
    cover();
    tap(finger);
    EXPECT_EQ(pressed, "open far new ") << "after a drag";
}

}  // namespace
