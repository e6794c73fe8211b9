// Scanning and filling a tiny picture, and the screen while a worker or a timer is running.
#include <array>

#include "desktop/ColouringPlayer.h"
#include "game/arcade/colouring/ColouringFiles.h"
#include "game/arcade/colouring/PaintNumbersPanel.h"
#include "game/arcade/colouring/SketchPanel.h"
#include "game/data/DBPaintNumbersInfo.h"
#include "tests/park/IslandGame.h"

namespace {

// Each letter is a pixel. '#': outline; 'w': white field; 'r' and '.': red field. In the line art, 'w' and
// 'r' are blue, '.' is transparent.
ColouringSheet smallSheet() {
    const std::string rows[] = {"##################",  //
                                "#www#www#...#rrr##",  //
                                "#www#www#.r.#rr###",  //
                                "##################"};
    Image lineArt(18, 4), colorMap(18, 4);
    const auto put = [](std::uint8_t* pixel, Color4B color) {
        std::ranges::copy(std::array{color.r, color.g, color.b, color.a}, pixel);
    };
    for (int y = 0; y < lineArt.height; ++y)
        for (int x = 0; x < lineArt.width; ++x) {
            const char letter = rows[y][static_cast<std::size_t>(x)];
            const Color4B ink{0, 0, 0}, blue{0, 0, 255}, red{255, 0, 0};
            put(lineArt.pixel(x, y), letter == '#' ? ink : letter == '.' ? Color4B{0, 0, 0, 0} : blue);
            put(colorMap.pixel(x, y), letter == '#' ? ink : letter == 'w' ? Color4B{} : red);
        }
    return {lineArt, colorMap};
}

TEST(ColouringSheet, NumbersFieldsOfSixPixelsAtTheirFirstBlueOne) {
    const ColouringSheet sheet = smallSheet();
    ASSERT_EQ(sheet.colorNums.size(), 2u);
    EXPECT_EQ(sheet.colorNums[0].points, (std::vector<Pixel>{{1, 1}, {5, 1}}));
    EXPECT_EQ(sheet.colorNums[1].points, (std::vector<Pixel>{{10, 2}}));
}

TEST(ColouringSheet, FillsOnlyTheTappedFieldOfAMarkedColourEvenAWhiteOne) {
    ColouringSheet sheet = smallSheet();
    EXPECT_FALSE(sheet.fill({6, 2}));
    sheet.markColor({255, 0, 0});
    sheet.markColor(white);
    for (const Pixel beside : {Pixel{10, 2}, {4, 1}, {18, 4}, {-1, 2}, {5, 9000}}) {
        EXPECT_FALSE(sheet.fill(beside));
        if (beside.x != 10) sheet.colorEmptyFill(beside);
    }
    EXPECT_EQ(sheet.fill({6, 2}), (Pixel{5, 1}));
    EXPECT_FALSE(sheet.fill({6, 2}));
    EXPECT_EQ(sheet.percentage(), 33);
}

class Colouring : public IslandGame {
protected:
    static constexpr int picture = 2172;
    Colouring() : IslandGame({1080, 2340}) { finishGoals(); }
    SketchPanel* open() {
        showOnHud(SketchPanel::create(picture), SketchPanel::hudZ);
        pass(0.2f);
        return StorePanel::findOpen<SketchPanel>();
    }
    static Vec2 placeOf(const PlayerHolder& canvas, Pixel point) {
        return onScreen(
            canvas.toWorld(canvas.fromPicture({static_cast<float>(point.x), static_cast<float>(point.y)})));
    }
};

TEST_F(Colouring, NoPackagedPictureHasSpecks) {
    for (const DBPaintNumbersInfo& row : DBPaintNumbersInfo::getAllPaintNumbersInfo()) {
        SCOPED_TRACE(row.paintnumbers_id);
        const auto sheet = ColouringSheet::read(row.paintnumbers_id);
        ASSERT_TRUE(sheet);
        for (ColorNum& color : sheet->colorNums) {
            EXPECT_GE(std::ranges::min(color.scales) * 256, 19.9f) << "a field under 200 pixels";
            sheet->markColor(color.color);
            while (!color.isCompleted) ASSERT_TRUE(sheet->fill(color.points[0]));
        }
        const Image filled = *sheet->displayImage;
        sheet->showFinished();
        EXPECT_TRUE(filled.pixels == sheet->displayImage->pixels);
    }
}

TEST_F(Colouring, ZoomAndHintFindTheirPointInATallWindow) {
    const PlayerHolder& canvas = *open()->canvas();
    const Pixel field = canvas.colorNums()[0].points[0];
    const Vec2 before = placeOf(canvas, field);
    player->tap(before);
    player->tap(before);
    pass(1);
    EXPECT_GT(canvas.parent()->scale(), 1.7f);
    EXPECT_LT(placeOf(canvas, field).distance(before), 2);

    player->tap("colour-1");
    player->tap("hint");
    player->tap("hint");
    pass(1.5f);
    EXPECT_EQ(SketchPanel::getSketchHintAmount(), 1);
    const ScrollView& view = *canvas.ancestor<ScrollView>();
    EXPECT_LT(placeOf(canvas, field).distance(onScreen(view.toWorld(view.middle()))), 2);
}

TEST_F(Colouring, LeavingEarlyOrTwiceOpensOneListAndKeepsTheThumbnail) {
    SketchPanel* screen = open();
    ASSERT_EQ(ColouringPlayer::fill(*player, 20), "");
    screen->crossCallBack(nullptr);
    screen->crossCallBack(nullptr);
    pass(0.2f);
    const auto thumbnail = Files::readBytes(ColouringFiles::thumbnail(picture));
    ASSERT_FALSE(thumbnail.empty());
    StorePanel::findOpen<PaintNumbersPanel>()->close();
    EXPECT_FALSE(StorePanel::findOpen<PaintNumbersPanel>());

    open()->crossCallBack(nullptr);  // closed during the replay
    screen = SketchPanel::create(picture);
    showOnHud(screen);
    screen->crossCallBack(nullptr);  // closed during the scan
    pass(0.2f);
    EXPECT_TRUE(Files::readBytes(ColouringFiles::thumbnail(picture)) == thumbnail);
}

}  // namespace
