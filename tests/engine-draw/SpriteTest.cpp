#include "engine/scene/Sprite.h"

#include "Canvas.h"
#include "engine/core/EngineThread.h"
#include "engine/draw/PictureWorker.h"
#include "engine/draw/Textures.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/DrawNode.h"

namespace engine {

using SpriteTest = Canvas;

TEST_F(SpriteTest, ASegmentHasRoundEndsAndFollowsTheNodesOpacity) {
    DrawNode* lines = add(DrawNode::create(), 10, 10);
    lines->drawSegment({10, 10}, {70, 40}, 10, red);
    for (auto [x, y] : {std::pair{50, 35}, {13, 17}, {86, 53}}) EXPECT_EQ(at(x, y), red) << x;
    for (auto [x, y] : {std::pair{50, 50}, {15, 8}, {91, 52}}) EXPECT_EQ(at(x, y), nothing) << x;
    lines->setOpacity(0);
    EXPECT_EQ(at(50, 35), nothing);
}

TEST_F(SpriteTest, ShowsItsPartOfThePictureUprightMirroredAndScaled) {
    Texture* picture = Texture::fromImage(imageOf({"rg", "bw"}, 10));
    Sprite* whole = add(Sprite::create(picture), 20, 20);
    EXPECT_EQ(whole->size(), (Size{20, 20}));
    EXPECT_EQ(at(15, 25), red);
    EXPECT_EQ(at(25, 25), green);
    EXPECT_EQ(at(15, 15), blue);

    whole->setFlippedX(true);
    EXPECT_EQ(at(15, 25), green);
    whole->setScale(-1, 1);
    EXPECT_EQ(at(15, 25), red);
    whole->setRotation(90);  // clockwise, after the mirroring
    EXPECT_EQ(at(25, 25), red);

    Sprite* part = add(Sprite::create(picture, {10, 0, 10, 10}), 60, 20);
    EXPECT_EQ(at(60, 20), green);
    part->setSize({40, 40});
    EXPECT_EQ(at(42, 38), green);
    part->copyPicture(*whole);
    EXPECT_EQ(part->size(), (Size{20, 20}));
}

TEST_F(SpriteTest, RectanglesPastThePictureShowNothingThere) {
    Texture* picture = Texture::fromImage(imageOf({"r"}, 10));
    add(Sprite::create(picture, {5, 5, 20, 20}), 50, 50);
    EXPECT_EQ(at(42, 58), red);
    EXPECT_EQ(at(50, 50), nothing);
    add(Sprite::create(picture, {0, 0, 0, 0}), 20, 20);
    add(Sprite::create(picture, {50, 50, 10, 10}), 20, 20);
    EXPECT_EQ(at(20, 20), nothing);
}

TEST_F(SpriteTest, ColorOpacityAndBlending) {
    add(ColorLayer::create(blue, {100, 100}), 0, 0);
    Sprite* sprite = add(Sprite::create(Texture::fromImage(imageOf({"w."}, 10))), 50, 50);
    EXPECT_EQ(at(55, 50), blue) << "transparent regions show what lies behind";
    sprite->setColor({255, 0, 0});
    EXPECT_EQ(at(45, 50), red);
    sprite->setOpacity(51);
    EXPECT_EQ(at(45, 50), (Color4B{51, 0, 204}));
    sprite->setBlend(Blend::additive);
    EXPECT_EQ(at(45, 50), (Color4B{51, 0, 255}));
    sprite->setOpacity(0);
    EXPECT_EQ(at(45, 50), blue);
}

TEST_F(SpriteTest, EdgesHaveNoDarkFringe) {
    add(ColorLayer::create({255, 255, 255}, {100, 100}), 0, 0);
    add(Sprite::create(Texture::fromImage(imageOf({"w."}, 4))), 50, 50)->setScale(10);
    show();
    for (int x = 25; x < 75; ++x) EXPECT_EQ(colorAt(shot, x, 50), (Color4B{255, 255, 255})) << x;
}

TEST_F(SpriteTest, FinePatternsDrawnSmallBecomeEvenNotRagged) {
    const auto stripes = std::make_shared<Image>(200, 200);
    for (int y = 0; y < 200; ++y)
        for (int x = 0; x < 200; ++x)
            std::fill_n(stripes->pixel(x, y), 4, x % 2 ? 255 : 0), stripes->pixel(x, y)[3] = 255;
    Sprite* sprite = add(Sprite::create(Texture::fromImage(stripes)), 50, 50);
    sprite->setScale(0.3f);
    show();
    for (int x = 25; x < 75; ++x) EXPECT_NEAR(colorAt(shot, x, 50).r, 128, 2) << x;
}

TEST_F(SpriteTest, AMissingPictureBecomesAnInvisibleOne) {
    Sprite* sprite = add(Sprite::create("no/such.png"), 50, 50);
    EXPECT_TRUE(sprite->pictureMissing());
    EXPECT_EQ(sprite->size(), (Size{1, 1}));
    EXPECT_EQ(Sprite::create("no/such.png", {0, 0, 40, 40})->size(), (Size{1, 1}));
    EXPECT_EQ(Sprite::find("no/such.png"), nullptr);
    sprite->setScale(50);
    EXPECT_EQ(at(50, 50), nothing);

    const std::string file = pictureFile("came-later.png", *imageOf({"g"}, 8));
    sprite->setScale(1);
    sprite->setPicture(file);
    EXPECT_EQ(at(50, 50), green);
}

TEST_F(SpriteTest, ManyPicturesAndPlainColorsShareOneDrawCall) {
    for (int i = 0; i < 300; ++i) {
        auto image = imageOf({i % 2 ? "r" : "g"}, 4 + i % 30);
        add(Sprite::create(Texture::fromImage(image)), float(i % 20) * 5, float(i / 20) * 6);
        add(ColorLayer::create(blue, {2, 2}), float(i % 20) * 5, float(i / 20) * 6);
    }
    Sprite* shining = add(Sprite::create(Texture::fromImage(imageOf({"r"}, 4))), 50, 50);
    shining->setBlend(Blend::additive);
    show();
    EXPECT_EQ(Screen::drawCalls(), 1);
    EXPECT_GE(Screen::quads(), 600);
}

TEST_F(SpriteTest, ChangedImagesAreShownAfterRefresh) {
    for (const int side : {10, 1024}) {  // the small texture shares an atlas page, the large one has its own
        const auto image = imageOf({"r"}, side);
        Texture* texture = Texture::fromImage(image);
        Sprite* sprite = add(Sprite::create(texture), 50, 50);
        EXPECT_EQ(at(50, 50), red);
        *image = *imageOf({"g"}, side);
        EXPECT_EQ(at(50, 50), red);
        texture->refresh();
        EXPECT_EQ(at(50, 50), green);
        sprite->removeFromParent();
    }
}

TEST_F(SpriteTest, PicturesComeBackAfterTheContextWasLost) {
    const std::string file = pictureFile("kept.png", *imageOf({"g"}, 8));
    add(Sprite::create(file), 20, 20);
    add(Sprite::create(Texture::fromImage(imageOf({"r"}, 8))), 50, 50);
    EXPECT_EQ(at(20, 20), green);
    Window::close();
    ASSERT_TRUE(Window::open({100, 100}, "test", false));
    EXPECT_EQ(at(20, 20), green);
    EXPECT_EQ(at(50, 50), red);
}

TEST_F(SpriteTest, TheCacheDropsWhatNothingUses) {
    const std::string used = pictureFile("used.png", *imageOf({"g"}, 8));
    const std::string unused = pictureFile("unused.png", *imageOf({"g"}, 8));
    Sprite* sprite = add(Sprite::create(used), 20, 20);
    WeakPtr<Texture> first = Textures::load(unused), second = Textures::load(used);
    Textures::dropUnused();  // called while the release pool still holds the pictures
    show();
    EXPECT_FALSE(first);
    EXPECT_TRUE(second);

    Textures::dropAll();
    EXPECT_EQ(at(20, 20), green);
    EXPECT_NE(Textures::load(used), sprite->texture());
    pictureFile("used.png", *imageOf({"r"}, 8));
    Textures::drop(used);
    sprite->setPicture(used);
    EXPECT_EQ(at(20, 20), red);
}

TEST_F(SpriteTest, PackagedPicturesAreMeasuredAtOnceAndReadLater) {
    Files::setAssetRoot(folder.path);
    for (const bool inBackground : {false, true}) {
        Textures::setBackgroundDecoding(inBackground);
        Textures::dropAll();
        const std::string whole = Files::readText(pictureFile("whole.png", *imageOf({"gg"}, 8)));
        Files::write("cut.png", std::string_view(whole).substr(0, whole.find("IDAT") + 6));
        const Sprite* good = add(Sprite::create("whole.png"), 20, 20);
        add(Sprite::create("cut.png"), 50, 50);
        EXPECT_EQ(good->size(), (Size{16, 8}));
        EXPECT_EQ(at(20, 20), green);
        EXPECT_EQ(at(50, 50), nothing);
        scene->removeAllChildren();
    }
}

TEST_F(SpriteTest, TheCacheKeepsOnlyTheLatestOfWhatNothingUses) {
    Files::setAssetRoot(folder.path);
    pictureFile("large.png", Image(2048, 2048));
    Textures::setBackgroundDecoding(false);
    std::vector<WeakPtr<Texture>> loaded;
    std::string path = "large.png";
    for (int i = 0; i < 8; ++i, path = "./" + path) loaded.emplace_back(Textures::load(path));
    Textures::setBackgroundDecoding(true);
    const RefPtr<Texture> used = loaded[0].get();
    show();
    EXPECT_EQ(Textures::load("large.png"), used.get());
    EXPECT_FALSE(loaded[1]);
    EXPECT_TRUE(loaded[7]);
}

TEST_F(SpriteTest, AsynchronousLoadsAlwaysReport) {
    const std::string good = pictureFile("async.png", *imageOf({"g"}, 8));
    const std::string broken = folder.path + "broken.png";
    Files::write(broken, std::string_view("\x89PNG\r\n\x1a\n and no more"));
    for (const std::string& path : {good, broken, std::string("no/such.png")}) {
        int calls = 0;
        Texture* result = nullptr;
        Textures::loadAsync(path, [&](Texture* texture) { ++calls, result = texture; });
        pictureWorker().waitForAll();
        EXPECT_EQ(calls, 0);
        runPostedFunctions();
        EXPECT_EQ(calls, 1) << path;
        EXPECT_EQ(result != nullptr, path == good) << path;
    }
}

float shownArea(const Texture& texture) {
    std::vector<Rect> bands;
    texture.coverage().findShown(Rect::of(texture.size()), bands);
    float area = 0;
    for (const Rect& band : bands) area += band.width * band.height;
    return area;
}

TEST_F(SpriteTest, EmptyPartsOfLargePicturesAreNotDrawn) {
    Texture* texture = Texture::fromImage(imageOf({"....", ".r..", "....", "...."}, 64));
    Sprite* sprite = add(Sprite::create(texture), 50, 50);
    sprite->setScale(100 / 256.f);
    for (const bool flipped : {false, true}) {
        sprite->setFlippedX(flipped);
        const int left = flipped ? 50 : 25;  // of the red square, which is 25 wide, from y 50 to 75
        for (const auto& [x, y] : {std::pair{left + 1, 52}, {left + 23, 52}, {left + 1, 73}, {left + 23, 73}})
            EXPECT_EQ(at(x, y), red) << x << " " << y << flipped;
        for (const auto& [x, y] : {std::pair{left - 2, 60}, {left + 27, 60}, {left + 9, 47}, {left + 9, 78}})
            EXPECT_EQ(at(x, y), nothing) << x << " " << y << flipped;
    }
    EXPECT_TRUE(texture->coverage().isSolid({80, 80, 30, 30}));
    EXPECT_FALSE(texture->coverage().isSolid({50, 80, 30, 30}));
    EXPECT_LE(shownArea(*texture), 96 * 96);
}

TEST_F(SpriteTest, AFrameIsDrawnWithoutItsEmptyMiddle) {
    Texture* texture = Texture::fromImage(imageOf({"rrrr", "r..g", "r..g", "gggg"}, 64));
    add(Sprite::create(texture), 50, 50)->setScale(100 / 256.f);
    EXPECT_EQ(at(22, 50), red);
    EXPECT_EQ(at(50, 78), red);
    EXPECT_EQ(at(77, 50), green);
    EXPECT_EQ(at(50, 22), green);
    for (const int edge : {28, 50, 71}) EXPECT_EQ(at(edge, 50), nothing) << edge;
    EXPECT_LE(shownArea(*texture), 256 * 256 - 96 * 96);
}

}  // namespace engine
