#include "engine/widget/Slider.h"
#include "engine/widget/TextField.h"
#include "tests/engine-widgets/TouchFixture.h"

using namespace engine;

namespace {

class ControlTest : public TouchFixture {};

TEST_F(ControlTest, SliderFollowsTheFingerWithinItsRange) {
    Slider* slider = Slider::create("", "", "");
    std::vector<float> values;
    slider->setRange(-1, 3);
    slider->setCallback([&](Slider* sender) { values.push_back(sender->value()); });
    slider->setScale(2);
    scene().addChild(place(scene(), slider, {300, 300}, {100, 20}));
    drag({300, 300}, {50, 0}, 3);
    slider->setValue(0.5f);
    EXPECT_EQ(values, (std::vector<float>{1, 2, 3, 3, 0.5f})) << "also when code sets the value";
    slider->removeAllChildren();  // nothing to see, but still a slider
    slider->setValue(0.5f);
    slider->setEnabled(false);
    tap({300, 300});
    EXPECT_EQ(slider->value(), 0.5f);
}

TEST_F(ControlTest, AFingerBesideAThinSliderMovesIt) {
    Slider* slider = place(scene(), Slider::create("", "", ""), {300, 300}, {200, 10});
    drag({210, 325}, {50, 0}, 3);
    EXPECT_NEAR(slider->value(), 0.8f, 0.01f);
}

TEST_F(ControlTest, TextFieldTakesWhatIsTyped) {
    const auto field = [](float y) {
        TextField* made = TextField::create("Your name", "sans", 30);
        made->setPosition(300, y);
        scene().addChild(made);
        return made;
    };
    TextField *first = field(300), *second = field(500);
    std::string events;
    first->setCallback(
        [&](TextField*, TextField::Event event) { events += std::to_string(static_cast<int>(event)); });

    tap({300, 300});
    ASSERT_EQ(TextField::focused(), first);
    first->type("J\xc3\xb6\nn");
    EXPECT_EQ(first->text(), "J\xc3\xb6n") << "one line";
    first->deleteBackward();
    first->deleteBackward();
    EXPECT_EQ(first->text(), "J") << "whole characters";
    first->deleteBackward();
    first->deleteBackward();
    tap({300, 500});
    EXPECT_EQ(TextField::focused(), second) << "one keyboard";
    EXPECT_EQ(events, "023331");

    second->removeAllChildren();
    second->type("x");
    EXPECT_EQ(second->text(), "x");
    second->removeFromParent();
    EXPECT_EQ(TextField::focused(), nullptr);
    second->closeKeyboard();
    second->openKeyboard();
    EXPECT_EQ(TextField::focused(), nullptr) << "outside the scene there is no keyboard";
}

TEST_F(ControlTest, TextFieldShowsUnfinishedWords) {
    TextField* field = TextField::create("", "sans", 30);
    scene().addChild(field);
    field->openKeyboard();
    field->type("A");
    field->compose("にほ");
    field->compose("にほん");
    EXPECT_EQ(field->text(), "Aにほん");
    field->type("日本");
    field->compose("");
    EXPECT_EQ(field->text(), "A日本");
    field->compose("ご");
    field->closeKeyboard();
    field->openKeyboard();
    field->compose("x");
    EXPECT_EQ(field->text(), "A日本ごx") << "a word stays when the keyboard closes";
}

}  // namespace
