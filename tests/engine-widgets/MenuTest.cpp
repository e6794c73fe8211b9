#include "engine/widget/Menu.h"

#include "tests/engine-widgets/TouchFixture.h"

using namespace engine;

namespace {

class MenuTest : public TouchFixture {
protected:
    MenuItem* item(Vec2 position, const char* name) {
        MenuItem* made = make<MenuItem>();
        made->setPosition(position);
        made->setSize({100, 50});
        made->setName(name);
        made->setCallback([this](MenuItem* sender) { tapped += sender->name(); });
        return made;
    }
    Menu* menuWith(const std::vector<MenuItem*>& items, int z = 0) {
        Menu* menu = Menu::create(items);
        scene().addChild(menu, z);
        return menu;
    }
    std::string tapsAt(Vec2 place) {
        tapped.clear();
        tap(place);
        return tapped;
    }
    std::string tapped;
};

constexpr Vec2 center{320, 568};

TEST_F(MenuTest, ANewMenuIsInTheMiddleOfTheWindow) {
    menuWith({item({0, 0}, "a"), item({-320, -568}, "b")});
    EXPECT_EQ(tapsAt(center), "a");
    EXPECT_EQ(tapsAt({10, 10}), "b") << "an item at minus half the window stands at the parent's origin";
    EXPECT_EQ(tapsAt({200, 200}), "");
}

TEST_F(MenuTest, PressIsReleasedInside) {
    MenuItem* a = item({0, 0}, "a");
    menuWith({a});
    TouchDispatcher::began(0, center);
    EXPECT_TRUE(a->pressed());
    TouchDispatcher::moved(0, {0, 0});
    EXPECT_FALSE(a->pressed());
    TouchDispatcher::ended(0, {0, 0});
    EXPECT_EQ(tapped, "");
    drag(center, {5, 0}, 3);
    EXPECT_EQ(tapped, "a");
}

// Tests which item receives a tap in the middle, when one menu is above the other.
TEST_F(MenuTest, TheTopmostUsableItemWins) {
    struct Case {
        const char* why;
        std::function<void(Menu&, MenuItem&)> change;
        const char* expected;
    };
    const Case cases[] = {
        {"plain", [](Menu&, MenuItem&) {}, "top"},
        {"transparent", [](Menu&, MenuItem& top) { top.setOpacity(0); }, "top"},
        {"no callback still blocks", [](Menu&, MenuItem& top) { top.setCallback(nullptr); }, ""},
        {"disabled item", [](Menu&, MenuItem& top) { top.setEnabled(false); }, "low"},
        {"disabled menu", [](Menu& menu, MenuItem&) { menu.setEnabled(false); }, "low"},
        {"hidden item", [](Menu&, MenuItem& top) { top.setVisible(false); }, "low"},
        {"hidden menu", [](Menu& menu, MenuItem&) { menu.setVisible(false); }, "low"},
        {"not grown yet", [](Menu&, MenuItem& top) { top.setScale(0); }, "low"},
        {"moved away", [](Menu& menu, MenuItem&) { menu.setPosition(0, 0); }, "low"},
    };
    for (const Case& test : cases) {
        scene().removeAllChildren();
        menuWith({item({0, 0}, "low")});
        MenuItem* top = item({0, 0}, "top");
        test.change(*menuWith({top}, 1), *top);
        passDoubleTapTime();
        EXPECT_EQ(tapsAt(center), test.expected) << test.why;
    }
}

TEST_F(MenuTest, AFingerBesideAButtonMeansItUnlessItIsOnAnother) {
    MenuItem* upper = item({0, 55}, "upper");
    menuWith({upper, item({0, 0}, "lower")});
    const Vec2 between = center + Vec2{0, 26}, onUpper = center + Vec2{0, 32};
    EXPECT_EQ(tapsAt(between), "lower");
    EXPECT_EQ(tapsAt(onUpper), "upper");
    upper->setEnabled(false);
    EXPECT_EQ(tapsAt(onUpper), "") << "a button that is switched off still is no part of its neighbour";
}

TEST_F(MenuTest, MenuInsideAnItemIsOnTop) {
    MenuItem* outer = item({0, 0}, "outer");
    Menu* inner = Menu::create({item({0, 0}, "inner")});
    inner->setPosition(20, 25);
    inner->setScale(0.2f);
    outer->addChild(inner);
    menuWith({outer});
    EXPECT_EQ(tapsAt({320 - 30, 568}), "inner");
    EXPECT_EQ(tapsAt({320 + 30, 568}), "outer");
}

TEST_F(MenuTest, AlignsScaledItemsAroundTheMenu) {
    MenuItem *a = item({9, 9}, "a"), *b = item({7, 7}, "b");
    b->setScale(2);
    Menu* menu = menuWith({a, b});
    menu->alignInRow(10);
    EXPECT_EQ(a->boundingBox(), (Rect{-155, -25, 100, 50}));
    EXPECT_EQ(b->boundingBox(), (Rect{-45, -50, 200, 100}));
    menu->alignInColumn(10);
    EXPECT_EQ(a->boundingBox(), (Rect{-50, 30, 100, 50}));
    EXPECT_EQ(b->boundingBox(), (Rect{-100, -80, 200, 100}));
}

TEST_F(MenuTest, ImageItemShowsThePictureOfItsState) {
    const auto picture = [](float width) {
        Node* node = Node::create();
        node->setSize({width, 40});
        return node;
    };
    Node *normal = picture(60), *pressed = picture(70), *disabled = picture(80);
    ImageItem* button = ImageItem::create(normal, pressed, disabled, nullptr);
    Node* badge = Node::create();
    button->addChild(badge);
    const auto shown = [&] {
        return std::vector<bool>{normal->visible(), pressed->visible(), disabled->visible()};
    };
    EXPECT_EQ(button->size(), (Size{60, 40}));
    EXPECT_EQ(shown(), (std::vector<bool>{true, false, false}));
    button->setPressed(true);
    EXPECT_EQ(shown(), (std::vector<bool>{false, true, false}));
    button->setEnabled(false);
    EXPECT_EQ(shown(), (std::vector<bool>{false, false, true}));
    button->setDisabledPicture(nullptr);
    EXPECT_TRUE(normal->visible()) << "a state without a picture shows the normal one";

    Node* other = picture(90);
    button->setNormalPicture(other);
    EXPECT_EQ(button->size(), (Size{90, 40}));
    EXPECT_EQ(button->children().back(), badge) << "a new picture doesn't cover what the button carries";
    EXPECT_EQ(normal->parent(), nullptr);
    button->setNormalPicture(nullptr);
    EXPECT_EQ(button->size(), (Size{64, 64})) << "a missing picture leaves something to press";
}

}  // namespace
