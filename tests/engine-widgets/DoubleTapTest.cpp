// Tests which buttons the second tap of a double tap may press.
#include "engine/widget/Menu.h"
#include "engine/widget/ScrollView.h"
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
    // Plays two seconds, in frames of these lengths. The player taps for 0.08 s at each of these times; a frame
    // begins by reporting the touches since the last one.
    static void playTaps(float firstFrame, float otherFrames, const std::vector<float>& times) {
        constexpr float tapSeconds = 0.08f;
        float before = 0;
        while (before < 2) {
            const float now = before + (before == 0 ? firstFrame : otherFrames);
            const auto isDue = [&](float time) { return time >= before && time < now; };
            for (const float time : times) {
                if (isDue(time)) TouchDispatcher::began(0, finger);
                if (isDue(time + tapSeconds)) TouchDispatcher::ended(0, finger);
            }
            Stage::frame(now - before);
            before = now;
        }
    }
    std::string pressed;
};

TEST_F(DoubleTapTest, PressesNothingThatTheFirstTapHasOpened) {
    Node* shop = addPanel("shop");
    addButton(*shop, "open", finger, [this] { addButton(*addPanel("offer"), "buy", finger); });
    tapTwice(beside);
    EXPECT_EQ(pressed, "open ");
    tap(finger);
    EXPECT_EQ(pressed, "open ") << "nor does the third tap in a row";
    passDoubleTapTime();
    tap(finger);
    EXPECT_EQ(pressed, "open buy ") << "a calm tap does";
}

TEST_F(DoubleTapTest, PressesNothingThatTheFirstTapHasUncovered) {
    addButton(scene(), "profile", finger);
    Node* panel = addPanel("panel");
    addButton(*panel, "close", finger, [panel] { panel->removeFromParent(); });
    tapTwice();
    EXPECT_EQ(pressed, "close ");
}

// Like the button bar that opens beside the finger when a building is tapped.
TEST_F(DoubleTapTest, DoesNotPressWhatAppearsBesideTheFinger) {
    addButton(scene(), "building", finger, [this] { addButton(scene(), "buy", finger + Vec2{61, 0}); });
    tapTwice(finger + Vec2{33, 0});
    EXPECT_EQ(pressed, "building ");
}

// Like a building below the button that has confirmed the place of another one.
TEST_F(DoubleTapTest, DoesNotPressWhatSticksOutBesideTheButton) {
    int visits = 0;
    const auto nearMiddle = [](Vec2 world) {
        return world.distance(finger) < 150 ? std::optional(world) : std::nullopt;
    };
    place(scene(), {}, {640, 1136})
        ->addTouchListener(
            {.swallows = false, .began = [&](Touch*, Event*) { return ++visits > 0; }, .aim = nearMiddle});
    MenuItem* button = addButton(scene(), "OK", finger, [&] { button->parent()->setVisible(false); });
    tapTwice(beside);
    EXPECT_EQ(pressed, "OK ");
    EXPECT_EQ(visits, 0);
    passDoubleTapTime();
    tap(finger);
    EXPECT_EQ(visits, 1);
}

// Like buildings behind the arrow to the button that finishes one of them.
TEST_F(DoubleTapTest, DoesNotPressWhatIsBehindAnArrow) {
    constexpr Vec2 target{300, 650};
    int visits = 0;
    const auto addBuilding = [&](Vec2 middle, float radius) {
        const auto aim = [=](Vec2 world) {
            return world.distance(middle) < radius ? std::optional(world) : std::nullopt;
        };
        const auto began = [&visits, aim](Touch* touch, Event*) {
            return aim(touch->location()) && ++visits > 0;
        };
        place(scene(), {}, {640, 1136})->addTouchListener({.swallows = false, .began = began, .aim = aim});
    };
    for (const bool isCoveredByNewOne : {false, true}) {
        const Vec2 second = isCoveredByNewOne ? beside : finger;
        addBuilding(second, 20);
        MenuItem* button = addButton(scene(), "OK", target, [&] {
            button->parent()->setVisible(false);
            if (isCoveredByNewOne) addBuilding(finger, 60);
        });
        const auto aim = [&](Vec2 world) {
            return button->visibleInTree() && world == finger ? std::optional(target) : std::nullopt;
        };
        const auto hit = [&](Vec2 world) { return world == target || aim(world) ? button : nullptr; };
        place(scene(), {}, {})
            ->addTouchListener({.began = [](Touch*, Event*) { return false; }, .hit = hit, .aim = aim});
        tapTwice(second);
        EXPECT_EQ(pressed, "OK ");
        EXPECT_EQ(visits, 0) << isCoveredByNewOne;
        scene().removeAllChildren();
        passDoubleTapTime();
    }
}

// Like the island, which scrolls when a building is tapped, so that another one comes under the finger.
TEST_F(DoubleTapTest, NeitherPressesWhatHasMovedThereNorStopsADrag) {
    ScrollView* island = ScrollView::create({640, 1136});
    island->setContainerSize({640, 3000});
    scene().addChild(island);
    for (const float rise : {0, 60}) {
        Node* building = place(*island, finger + Vec2{-30, rise - 30}, {60, 60});
        const auto aim = [building](Vec2 world) {
            return building->covers(world) ? std::optional(world) : std::nullopt;
        };
        const auto began = [=, this](Touch* touch, Event*) {
            if (!aim(touch->location())) return false;
            pressed += rise == 0 ? "lower " : "upper ";
            island->setOffset({0, -60});
            return true;
        };
        building->addTouchListener({.swallows = false, .began = began, .aim = aim});
    }
    tap(finger);
    drag(finger, {0, -20}, 6);
    EXPECT_EQ(pressed, "lower ");
    EXPECT_LT(island->offset().y, -100);
}

// Like a purchase, after which the island scrolls to the nursery.
TEST_F(DoubleTapTest, DoesNotStopTheScrollingThatTheFirstTapHasStarted) {
    ScrollView* island = ScrollView::create({640, 1136});
    island->setContainerSize({640, 3000});
    scene().addChild(island);
    Node* shop = addPanel("shop");
    addButton(*shop, "buy", finger, [=] {
        shop->removeFromParent();
        island->moveOffset({0, -1000}, 0.5f);
    });
    tapTwice();
    pass(0.5f);
    EXPECT_EQ(island->offset(), (Vec2{0, -1000}));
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

TEST_F(DoubleTapTest, IsReportedToSwitches) {
    int switched = 0;
    addButton(scene(), "switch", finger, [&] { switched += TouchDispatcher::isRepeatedTap() ? 0 : 1; });
    tapTwice();
    EXPECT_EQ(pressed, "switch switch ");
    EXPECT_EQ(switched, 1);
    passDoubleTapTime();
    tap(finger);
    EXPECT_EQ(switched, 2);
}

// Players who tap twice slowly, or who tap on in a rhythm, don't mean a price that has just appeared there.
TEST_F(DoubleTapTest, IsReportedToPaymentsAlsoWhenItIsSlow) {
    int paid = 0;
    const auto pay = [&] { paid += TouchDispatcher::isSurprisingTap() ? 0 : 1; };
    addButton(scene(), "start", finger, [&] { addButton(*addPanel("offer"), "buy", finger, pay); });
    tap(finger);
    const struct {
        float pause;
        int paid;
    } taps[] = {{0.6f, 0}, {0.6f, 0}, {0.6f, 0}, {0.6f, 1}, {0.2f, 2}, {1.5f, 3}};
    for (const auto& each : taps) {
        pass(each.pause);
        tap(finger);
        EXPECT_EQ(paid, each.paid) << "after a pause of " << each.pause;
    }

    scene().removeAllChildren();
    pass(1.5f);
    addButton(scene(), "farm", finger, [&] { addButton(*addPanel("crops"), "finish", finger, pay); });
    tap(finger);
    pass(0.3f);
    tap(farAway);
    pass(0.3f);
    tap(finger);
    EXPECT_EQ(paid, 4) << "the player has tapped elsewhere in the meantime";
}

// The game is lost while the player taps, and an offer appears below one of his thumbs.
TEST_F(DoubleTapTest, ProtectsPlayersWhoTapWithTwoThumbs) {
    addPanel("game");
    int taps = 0, paid = 0;
    const auto tapInTurn = [&](float seconds) {
        for (float time = 0; time < seconds; time += 0.15f) {
            tap(++taps % 2 == 0 ? finger : farAway);
            pass(0.15f - 2 * frameSeconds);
        }
    };
    tapInTurn(0.6f);
    addButton(*addPanel("offer"), "buy", finger, [&] { paid += TouchDispatcher::isSurprisingTap() ? 0 : 1; });
    tapInTurn(1.5f);
    EXPECT_EQ(paid, 0);
    tapInTurn(1);
    EXPECT_GT(paid, 0);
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

// A player who knows his way taps on at the same place, through several windows.
TEST_F(DoubleTapTest, MissesOneOrTwoTapsOfARhythm) {
    for (const auto& [seconds, missed] : {std::pair(0.2f, 2), {0.3f, 1}, {0.5f, 0}}) {
        for (const char* name : {"last", "next", "first"}) {
            Node* window = addPanel(name);
            addButton(*window, name, finger, [window] { window->removeFromParent(); });
        }
        int taps = 0;
        for (; taps < 20 && !scene().children().empty(); ++taps) {
            tap(finger);
            pass(seconds - 2 * frameSeconds);
        }
        EXPECT_EQ(taps, 3 + 2 * missed) << "a tap every " << seconds << " s";
        passDoubleTapTime();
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

// Counts real time, so that a slow phone doesn't ignore calm taps. A single long frame doesn't end a double tap.
TEST_F(DoubleTapTest, DiffersFromCalmTapsAtEveryFrameRate) {
    const std::vector<std::pair<float, float>> frames{{1 / 60.f, 1 / 60.f}, {0.1f, 0.1f}, {0.22f, 0.22f},
                                                      {0.25f, 0.25f},       {0.5f, 0.5f}, {0.5f, 1 / 60.f}};
    for (const auto& [firstFrame, otherFrames] : frames)
        for (float first = 0; first < 0.5f; first += 0.02f)
            for (const float pause : {0.15f, 0.2f, 0.3f, 1.1f}) {
                scene().removeAllChildren();
                TouchDispatcher::cancelAll();
                Stage::frame(frameSeconds);
                pressed.clear();
                addButton(scene(), "open", finger, [this] { addButton(*addPanel("offer"), "buy", finger); });
                playTaps(firstFrame, otherFrames, {first, first + pause});
                EXPECT_EQ(pressed, pause < 1 ? "open " : "open buy ")
                    << "frames of " << firstFrame << " and " << otherFrames << " s, taps at " << first
                    << " and " << first + pause;
            }
}

}  // namespace
