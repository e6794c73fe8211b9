#include "Canvas.h"
#include "engine/core/EngineThread.h"
#include "engine/core/Random.h"
#include "engine/draw/PictureWorker.h"
#include "engine/draw/RenderTarget.h"
#include "engine/draw/ShelfPacker.h"
#include "engine/scene/ClipNode.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Particles.h"
#include "engine/scene/ProgressBar.h"

namespace engine {

using PainterTest = Canvas;

TEST_F(PainterTest, NestedClipsIntersectForUprightAndTurnedNodes) {
    for (const float turn : {0.f, 90.f, 45.f}) {
        // In the window, the outer clip shows x 0 to 40 and y 20 to 60, because it is mirrored. The inner one
        // shows x up to 30 and y from 30.
        ClipNode* outer = add(ClipNode::create({-10, -10, 40, 40}), 30, 30);
        outer->setScale(-1, 1);
        ClipNode* inner = ClipNode::create({0, 0, 100, 100});
        outer->addChild(inner);
        Sprite* sprite = Sprite::create(Texture::fromImage(imageOf({"r"}, 200)));
        sprite->setRotation(turn);
        inner->addChild(sprite);
        EXPECT_EQ(at(15, 45), red) << turn;
        EXPECT_EQ(at(29, 30), red) << turn;
        for (const auto& [x, y] : {std::pair{31, 45}, {15, 29}, {15, 61}}) EXPECT_EQ(at(x, y), nothing) << x;
        outer->removeFromParent();
    }
}

TEST_F(PainterTest, WhatASolidPictureHidesIsNotDrawn) {
    add(Sprite::create(Texture::fromImage(imageOf({"r"}, 200))), 50, 50);
    Sprite* front = add(Sprite::create(Texture::fromImage(imageOf({"g"}, 200))), 50, 50);
    front->setScale(0.5f);
    show();
    const int quadsOfFront = Screen::quads();
    EXPECT_EQ(at(50, 50), green);
    const std::pair<const char*, std::function<void()>> cases[]{
        {"translucent", [&] { front->setOpacity(100); }},
        {"smaller", [&] { front->setScale(0.4f); }},
        {"with a hole", [&] { front->setPicture(Texture::fromImage(imageOf({"gg", "g "}, 100))); }},
    };
    for (const auto& [name, change] : cases) {
        front->setOpacity(255);
        front->setScale(0.5f);
        change();
        show();
        EXPECT_GT(Screen::quads(), quadsOfFront) << name;
        EXPECT_GT(colorAt(shot, 95, 95).r, 100) << name;
        for (int x = 0; x < 100; ++x) EXPECT_NE(colorAt(shot, x, 50), nothing) << name << ": a gap at " << x;
    }
    add(ColorLayer::create(green), 0, 0);
    show();
    EXPECT_EQ(Screen::quads(), 1) << "a colour hides as well";
    EXPECT_EQ(colorAt(shot, 95, 95), green);
}

TEST_F(PainterTest, AResizedWindowHasNoGapsBesideSolidPictures) {
    add(ColorLayer::create(red), 0, 0);
    add(ColorLayer::create(green), 10.05f, 0);
    Graphics::setWindowArea({0, 0, 75, 75});
    show();
    for (int x = 0; x < 75; ++x) EXPECT_EQ(colorAt(shot, x, 30), x < 8 ? red : green) << x;
}

// The window repaints only changed parts; a render target is always painted completely.
TEST_F(PainterTest, ChangesShowTheSameAsAWholeNewPicture) {
    Random::seed(3);
    const auto picture = imageOf({"rh", ".g"}, 40);
    RefPtr<Texture> texture = Texture::fromImage(picture);
    add(ColorLayer::create(blue), 0, 0);
    std::vector<Sprite*> sprites;
    ClipNode* clip = add(ClipNode::create({20, 15, 50, 60}), 0, 0);
    for (int i = 0; i < 10; ++i) {
        sprites.push_back(Sprite::create(texture.get()));
        sprites.back()->setPosition(Random::real(0, 100), Random::real(0, 100));
        (i % 3 == 0 ? clip : static_cast<Node*>(scene.get()))->addChild(sprites.back());
    }
    for (Sprite* sprite : sprites) sprite->setScale(Random::real(0.1f, 0.5f));
    const std::function<void(Sprite&)> changes[]{
        [](Sprite&) {},
        [](Sprite& one) { one.setPosition(Random::real(-10, 110), Random::real(-10, 110)); },
        [](Sprite& one) { one.setRotation(Random::real(0, 360)); },
        [](Sprite& one) { one.setOpacity(static_cast<std::uint8_t>(Random::between(0, 255))); },
        [](Sprite& one) { one.setVisible(!one.visible()); },
        [](Sprite& one) { one.setZ(Random::between(0, 3)); },
        [&](Sprite&) {
            std::swap(picture->pixel(0, 0)[0], picture->pixel(0, 0)[1]);
            std::ranges::rotate(picture->pixels, picture->pixels.begin() + 400);
            texture->refresh();
        }};
    for (int frame = 0; frame < 200; ++frame) {
        const int change = Random::between(0, 6);
        changes[change](*sprites[static_cast<std::size_t>(Random::between(0, 9))]);
        show();
        const RefPtr<RenderTarget> whole = RenderTarget::create(100, 100);
        whole->draw(*scene);
        const auto expected = whole->image();
        for (std::size_t i = 0; i < shot.pixels.size(); ++i)
            ASSERT_NEAR(shot.pixels[i], expected->pixels[i], 2) << "frame " << frame << ", change " << change;
    }
    Random::release();
}

TEST_F(PainterTest, ProgressBarsShowTheirPart) {
    struct Case {
        const char* name;
        Vec2 midpoint, rate;
        float percentage;
        std::vector<std::pair<int, int>> seen, hidden;  // pixels from the picture's lower left corner
    };
    const std::vector<Case> cases{
        {"from the left", {0, 0.5f}, {1, 0}, 25, {{5, 5}, {9, 35}}, {{11, 20}}},
        {"from the right", {1, 0.5f}, {1, 0}, 25, {{31, 5}}, {{29, 20}}},
        {"from the top", {0.5f, 1}, {0, 1}, 25, {{5, 31}}, {{5, 29}}},
        {"from the middle", {0.5f, 0.5f}, {1, 0}, 50, {{11, 5}, {29, 5}}, {{9, 5}, {31, 5}}},
        {"more than full", {0, 0.5f}, {1, 0}, 250, {{1, 1}, {39, 39}}, {{41, 20}}},
        {"below empty", {0, 0.5f}, {1, 0}, -5, {}, {{1, 1}}},
    };
    ProgressBar* bar =
        add(ProgressBar::create(Sprite::create(Texture::fromImage(imageOf({"r"}, 40)))), 40, 40);
    const auto check = [&](const char* name, const auto& seen, const auto& hidden) {
        show();
        for (const auto& [x, y] : seen)
            EXPECT_EQ(colorAt(shot, 20 + x, 79 - y), red) << name << x << ' ' << y;
        for (const auto& [x, y] : hidden)
            EXPECT_EQ(colorAt(shot, 20 + x, 79 - y), nothing) << name << x << ' ' << y;
    };
    for (const Case& c : cases) {
        bar->setBar(c.midpoint, c.rate);
        bar->setPercentage(c.percentage);
        EXPECT_EQ(bar->percentage(), c.percentage);
        check(c.name, c.seen, c.hidden);
    }
    using Points = std::vector<std::pair<int, int>>;
    bar->setPercentage(60);  // the visible part ends just after 7 o'clock
    bar->setRadial(false);
    check("radial", Points{{21, 38}, {38, 20}, {38, 2}, {15, 2}}, Points{{2, 20}, {18, 38}, {2, 2}});
    bar->setRadial(true);
    check("reversed", Points{{18, 38}, {2, 20}, {2, 2}, {25, 2}}, Points{{38, 20}, {21, 38}, {38, 2}});
    bar->setPercentage(100);
    check("whole round", Points{{1, 1}, {38, 38}, {1, 38}, {38, 1}}, Points{});
}

TEST_F(PainterTest, ParticlesAreBornFlyAndEnd) {
    ParticleLook look;
    look.picture = pictureFile("spark.png", *imageOf({"w"}, 4));
    look.count = 30;
    look.duration = 0.5f;
    look.life = {0.5f};
    look.speed = {60};
    look.angle = {90};
    look.startSize = {10};
    look.startColor[1] = look.startColor[2] = 0;
    look.endColor[1] = look.endColor[2] = 0;
    WeakPtr<Particles> stream = add(Particles::create(look), 50, 20);
    for (int i = 0; i < 28; ++i) show();
    EXPECT_EQ(colorAt(shot, 50, 99 - 40), red);
    EXPECT_EQ(colorAt(shot, 50, 99 - 60), nothing);
    const int flying = Screen::quads();
    EXPECT_GE(flying, 25);
    for (int i = 0; i < 20; ++i) show();
    EXPECT_LT(Screen::quads(), flying);
    for (int i = 0; i < 20; ++i) show();
    EXPECT_FALSE(stream) << "removes itself after the last";
}

TEST_F(PainterTest, RenderTargetsKeepStraightAlphaAndSaveUpright) {
    RefPtr<RenderTarget> target = RenderTarget::create(40, 20);
    Sprite* sprite = Sprite::create(Texture::fromImage(imageOf({"r.", "gh"}, 10)));
    sprite->setPosition(10, 10);
    Node* elsewhere = Node::create();
    elsewhere->setPosition(500, 500);
    elsewhere->addChild(sprite);
    target->draw(*sprite);
    const auto check = [](const Image& image) {
        ASSERT_EQ(image.width, 40);
        ASSERT_EQ(image.height, 20);
        EXPECT_EQ(colorAt(image, 5, 5), red);
        EXPECT_EQ(colorAt(image, 5, 15), green);
        EXPECT_EQ(colorAt(image, 15, 15), (Color4B{255, 0, 0, 128}));
        EXPECT_EQ(colorAt(image, 30, 5).a, 0);
    };
    check(*target->image());

    int written = -1;
    target->save("shot.png", [&](bool good) { written = good; });
    target = nullptr;
    pictureWorker().waitForAll();
    runPostedFunctions();
    EXPECT_EQ(written, 1);
    const auto saved = Image::read(Files::writableFolder() + "shot.png");
    ASSERT_TRUE(saved);
    check(*saved);
    EXPECT_EQ(RenderTarget::create(0, 20), nullptr);
}

TEST_F(PainterTest, ShadersChangeTheLookAndBrokenOnesDont) {
    const std::string grey = folder.path + "grey.fsh", broken = folder.path + "broken.fsh";
    Files::write(grey, std::string_view(R"(void main() {
        vec4 c = texture(picture, place) * tint;
        color = vec4(vec3(dot(c.rgb, vec3(0.2, 0.6, 0.2))), c.a);
    })"));
    Files::write(broken, std::string_view("void main() { colour = 1; }"));
    Sprite* sprite = add(Sprite::create(Texture::fromImage(imageOf({"r"}, 10))), 50, 50);
    sprite->setShader(Shader::load(grey));
    EXPECT_EQ(at(50, 50), (Color4B{51, 51, 51}));
    sprite->setOpacity(0);
    EXPECT_EQ(at(50, 50), nothing);
    sprite->setOpacity(255);
    EXPECT_EQ(Shader::load(broken), nullptr);
    EXPECT_EQ(Shader::load("no/such.fsh"), nullptr);
    sprite->setShader(nullptr);
    EXPECT_EQ(at(50, 50), red);
}

TEST(ShelfPackerTest, KeepsRectanglesApartAndUsesFreedRoomAgain) {
    constexpr int side = 256;
    ShelfPacker packer(side, side);
    struct PlacedRect {
        ShelfPacker::Spot spot;
        int width, height;
    };
    std::vector<PlacedRect> placed;
    std::vector<char> taken(side * side, 0);
    const auto mark = [&](const PlacedRect& h, char before, char after) {
        for (int y = h.spot.y; y < h.spot.y + h.height; ++y)
            for (int x = h.spot.x; x < h.spot.x + h.width; ++x) {
                ASSERT_EQ(taken[static_cast<std::size_t>(y * side + x)], before);
                taken[static_cast<std::size_t>(y * side + x)] = after;
            }
    };
    Random::seed(7);
    for (int i = 0; i < 5000; ++i) {
        if (!placed.empty() && Random::between(0, 9) < 4) {
            std::swap(placed[static_cast<std::size_t>(Random::between(0, int(placed.size()) - 1))],
                      placed.back());
            mark(placed.back(), 1, 0);
            packer.remove(placed.back().spot, placed.back().width);
            placed.pop_back();
            continue;
        }
        const int width = Random::between(1, 60), height = Random::between(1, 60);
        if (const auto spot = packer.add(width, height)) {
            ASSERT_LE(spot->x + width, side);
            ASSERT_LE(spot->y + height, side);
            placed.push_back({*spot, width, height});
            mark(placed.back(), 0, 1);
        }
    }
    Random::release();
    for (const PlacedRect& h : placed) packer.remove(h.spot, h.width);
    EXPECT_TRUE(packer.isEmpty());
    EXPECT_TRUE(packer.add(side, side));
    EXPECT_FALSE(packer.add(1, 1));
}

}  // namespace engine
