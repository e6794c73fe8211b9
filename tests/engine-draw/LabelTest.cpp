#include "engine/text/Label.h"

#include "Canvas.h"
#include "engine/draw/Textures.h"
#include "engine/scene/ColorLayer.h"
#include "engine/text/FontBook.h"
#include "engine/text/GlyphPictures.h"

namespace engine {

namespace {

constexpr auto font = "sans-serif";

class LabelTest : public Canvas {
protected:
    // Counts the pixels with about this colour.
    int count(Color4B color) {
        show();
        int found = 0;
        for (int y = 0; y < shot.height; ++y)
            for (int x = 0; x < shot.width; ++x) {
                const Color4B c = colorAt(shot, x, y);
                found += std::abs(c.r - color.r) + std::abs(c.g - color.g) + std::abs(c.b - color.b) < 30;
            }
        return found;
    }
    float widthOf(std::string_view text) { return Label::create(text, font, 20)->size().width; }
};

}  // namespace

TEST_F(LabelTest, SizeFollowsEveryChangeAtOnce) {
    Label* label = Label::create("", font, 20);
    EXPECT_EQ(label->size().width, 0);
    label->setText("Gold");
    const Size one = label->size();
    EXPECT_GT(one.width, 30);
    EXPECT_GT(one.height, 19);
    label->setText("Gold\nGold");
    EXPECT_FLOAT_EQ(label->size().width, one.width);
    EXPECT_FLOAT_EQ(label->size().height, one.height * 2);
    label->setLineSpacing(1.25f);  // distance of the lines, as a factor of the font size
    EXPECT_FLOAT_EQ(label->size().height, one.height + 25);
    label->setLineSpacing(0);
    label->setFontSize(40);
    EXPECT_NEAR(label->size().width, one.width * 2, 0.5f);
    label->setBox({300, 200});
    EXPECT_EQ(label->size(), (Size{300, 200}));
    label->setBox({300, 0});
    EXPECT_FLOAT_EQ(label->size().height, one.height * 4);
}

TEST_F(LabelTest, WrapsAtTheWidthInEveryScript) {
    struct Case {
        const char* text;
        int lines;
        float width;
    };
    const Case cases[]{
        {"one two three", 3, widthOf("three")},
        {"one two three", 2, widthOf("two three")},
        {"one two three", 1, widthOf("one two three")},
        {"aaaaaaaa", 2, widthOf("aaaa")},   // a word longer than the line
        {"ยินดีต้อนรับ", 2, widthOf("ต้อนรับ")},  // two words without a space
        {"مرحبا بكم", 2, widthOf("مرحبا")},
        {"家がドラゴンに必要", 3, widthOf("ドラゴンに")},  // breaks between phrases, not between letters
        {"動画を見て無料パックを買う", 3, widthOf("動画を見て無料")},  // and not within a compound word
        {"가나다 라마바 사아자", 3, widthOf("가나다 라마")},
        {"a bbbb ! c", 3, widthOf("a bbbb")},          // the punctuation mark stays with its word
        {"ドラゴン。ドラゴ", 3, widthOf("ドラゴン")},  // also when a word is broken: ドラゴ, ン。, ドラゴ
    };
    for (const Case& c : cases) {
        Label* label = Label::create(c.text, font, 20, {c.width, 0});
        const float line = Label::create("one", font, 20)->size().height;
        EXPECT_EQ(std::round(label->size().height / line), c.lines) << c.text;
    }
}

TEST_F(LabelTest, SignAndThousandsStayWithTheirNumberInArabic) {
    const auto picture = [this](const char* text) {
        Label* label = add(Label::create(text, font, 30), 50, 50);
        show();
        label->removeFromParent();
        return shot.pixels;
    };
    // The same picture as with explicit marks for the direction.
    EXPECT_TRUE(picture("م +8") == picture("م \u200e+8"));
    EXPECT_TRUE(picture("م 8 K") == picture("م \u200e8 K"));
}

TEST_F(LabelTest, ShrinksButNeverGrows) {
    Label* label = Label::create("A long name", font, 30);
    const Size free = label->size();
    label->shrinkToFit({free.width / 2, 0});
    EXPECT_LE(label->size().width, free.width / 2);
    EXPECT_GT(label->size().width, free.width / 2 - 2);
    label->shrinkToFit({free.width * 2, 0});
    EXPECT_EQ(label->size(), free);
    label->setBox({free.width / 2, 0});
    label->shrinkToFit({0, free.height});
    EXPECT_LE(label->size().height, free.height);
}

TEST_F(LabelTest, IsPlacedByItsAlignment) {
    Label* label = add(Label::create("I", font, 20, {80, 80}), 50, 50);
    const auto middleOfInk = [&] {
        show();
        Vec2 sum;
        int count = 0;
        for (int y = 0; y < 100; ++y)
            for (int x = 0; x < 100; ++x)
                if (colorAt(shot, x, y).r > 128) sum += {float(x), float(99 - y)}, ++count;
        return sum / float(std::max(1, count));
    };
    const auto at = [&](HAlign across, VAlign up) {
        label->setAlignment(across, up);
        return middleOfInk();
    };
    const Vec2 middle = at(HAlign::center, VAlign::center);
    EXPECT_NEAR(middle.x, 50, 1.5f);
    EXPECT_NEAR(middle.y, 50, 3);
    EXPECT_LT(at(HAlign::left, VAlign::top).x, 16);
    EXPECT_GT(at(HAlign::right, VAlign::top).x, 84);
    EXPECT_GT(at(HAlign::left, VAlign::top).y, 70);
    EXPECT_LT(at(HAlign::left, VAlign::bottom).y, 30);
    label->setBox({});
    label->setSize({90, 90});  // without a box, the text is centred in this size
    EXPECT_NEAR(middleOfInk().x, 50, 1.5f);
    EXPECT_NEAR(middleOfInk().y, 50, 3);
}

TEST_F(LabelTest, ColorsMultiplyAndEffectsFadeWithTheText) {
    add(ColorLayer::create({128, 128, 128}, {100, 100}), 0, 0);
    Label* label = add(Label::create("HH", font, 50), 50, 50);
    const int plain = count({255, 255, 255});
    EXPECT_GT(plain, 200);
    label->setBold(true);
    EXPECT_GT(count({255, 255, 255}), plain);
    label->setTextColor({255, 255, 0});
    label->setColor({255, 0, 255});
    EXPECT_GT(count(red), plain);
    label->setOutline(green, 3);
    EXPECT_GT(count(green), 200);
    EXPECT_GT(count(red), plain);
    label->setShadow(blue, {6, -6});
    EXPECT_GT(count(blue), 100);
    label->removeShadow();
    EXPECT_EQ(count(blue), 0);
    label->setOpacity(0);
    EXPECT_EQ(count({128, 128, 128}), 100 * 100);
}

TEST_F(LabelTest, IsDrawnSharpOnAScaledParent) {
    Node* parent = add(Node::create(), 50, 50);
    parent->setScale(5);
    Label* label = Label::create("l", font, 10);
    parent->addChild(label);
    show();
    // A stem enlarged from small glyphs would have blurred edges of several grey pixels.
    int grey = 0, full = 0;
    for (int x = 0; x < 100; ++x) {
        const int light = colorAt(shot, x, 50).r;
        grey += light > 20 && light < 235;
        full += light >= 235;
    }
    EXPECT_GE(full, 2);
    EXPECT_LE(grey, 2);
}

TEST_F(LabelTest, BrokenTextsAndUnknownFontsDoNoHarm) {
    for (const std::string_view text :
         {"\xff\xfe", "\xe0\xb8", "\xf0\x9f", "a\xc0\x80z", "\r\n\t\n", "\xed\xa0\x80"}) {
        Label* label = add(Label::create(text, "fonts/No such.ttf", 20, {30, 0}), 50, 50);
        show();
        EXPECT_EQ(label->text(), text);
        label->removeFromParent();
    }
    add(Label::create("x", font, 0), 50, 50);
    add(Label::create("x", font, -3), 50, 50);
    add(Label::create("x", font, 5000), 50, 50);
    add(Label::create("x", font, 20), 50, 50)->setScale(0);
    show();
}

TEST_F(LabelTest, UnusedGlyphsAreDroppedOnceThereAreMany) {
    add(Label::create("A", font, 20), 50, 50);
    const FontFace& face = *FontBook::find(font, false).face;
    constexpr std::uint32_t letter = 36;
    const WeakPtr<Texture> oldest = GlyphPictures::get(face, letter, {.size = 24}).texture;
    ASSERT_TRUE(oldest);
    WeakPtr<Texture> latest;
    for (std::uint16_t size = 600; size < 800; ++size)
        latest = GlyphPictures::get(face, letter, {.size = size}).texture;
    Textures::dropUnused();
    show();
    EXPECT_FALSE(oldest);
    EXPECT_TRUE(latest);
    EXPECT_GT(count({255, 255, 255}), 0);
}

TEST_F(LabelTest, ChangingNumbersShareTheirGlyphs) {
    Label* label = add(Label::create("0", font, 20), 50, 50);
    for (int i = 0; i < 200; ++i) {
        label->setText(std::to_string(i * 7919));
        show();
        ASSERT_EQ(Screen::drawCalls(), 1);
    }
}

TEST_F(LabelTest, MissingLettersComeFromThePackagedFallback) {
    Files::setAssetRoot(ASSET_ROOT);
    FontBook::setFallbackFonts("fonts/Georgia.ttf", "fonts/Georgia Bold.ttf");
    for (const char32_t letter : {U'ড', U'ت', U'ड'}) {
        EXPECT_EQ(FontBook::withCharacter(letter, false), FontBook::find("fonts/Georgia.ttf", false).face);
        EXPECT_EQ(FontBook::withCharacter(letter, true), FontBook::find("fonts/Georgia Bold.ttf", true).face);
    }
}

}  // namespace engine
