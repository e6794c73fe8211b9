#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/park/GameHud.h"
#include "game/ui/HudColumns.h"
#include "game/ui/PanelTexts.h"
#include "tests/park/IslandGame.h"

namespace {

class HudTest : public IslandGame {};

TEST_F(HudTest, ATouchOnTheIslandBringsTheHiddenHudBack) {
    GameHud::hideGameHud();
    EXPECT_FALSE(game().hud->visible());
    EXPECT_EQ(player->drag({360, 900}, {300, 800}, 0.3f), "");
    EXPECT_FALSE(game().hud->visible()) << "the player looks around";
    pass(3);
    EXPECT_EQ(player->tap(engine::Vec2{360, 900}), "");
    EXPECT_TRUE(game().hud->visible());
    EXPECT_TRUE(game().overlayNode->children().empty());

    game().gameState = IslandMode::movingObject;
    GameHud::hideGameHud();
    EXPECT_TRUE(game().hud->visible()) << "not while a building is moved";
    game().gameState = IslandMode::normal;
}

TEST_F(HudTest, ACrowdedColumnShrinksAndClosesItsGaps) {
    std::vector<ImageItem*> buttons;
    for (int i = 0; i < 12; ++i) {
        buttons.push_back(PanelTexts::createButton(imagesButtonPath + "pack-chest-offer.png"));
        HudColumns::add(HudPlace::promotion, buttons.back());
    }
    for (size_t i = 1; i < buttons.size(); ++i)
        EXPECT_LT(buttons[i]->worldBox().top(), buttons[i - 1]->worldBox().y);
    EXPECT_GT(buttons.back()->worldBox().y, 120) << "above the bottom bar";

    const Rect first = buttons[0]->worldBox();
    for (size_t i = 0; i + 1 < buttons.size(); ++i) buttons[i]->setVisible(false);
    pass(0.1f);
    EXPECT_GT(buttons.back()->worldBox().width, first.width);
    EXPECT_GT(buttons.back()->worldBox().top(), window.height / 2);
}

TEST_F(HudTest, NoSwipeLosesTheLand) {
    const auto seesLawn = [this] {
        const PLOMTiledMap& map = *PLOMTiledMap::sharedManager();
        for (float x = 0; x < window.width; x += 20)
            for (float y = 0; y < window.height; y += 20)
                if (map.isFree(map.tilePosFromLocation({x, y}))) return true;
        return false;
    };
    for (const Vec2 way : {Vec2{-200, -300}, {-200, 0}, {200, 300}, {200, -300}}) {
        for (int i = 0; i < 3; ++i) EXPECT_EQ(player->drag({360, 640}, Vec2{360, 640} + way, 0.1f), "");
        pass(2);
        EXPECT_TRUE(seesLawn()) << way.x << " " << way.y;
    }
}

TEST_F(HudTest, TheDayIsReportedOnceOnEachDay) {
    const auto lastReport = [] { return engine::Settings::getInt("lastTimeRetentionTimeStamp"); };
    const double toNoon = 3600. * (12 - engine::WallClock::localDate().tm_hour);
    restartAfter(toNoon);
    const int first = lastReport();
    EXPECT_GT(first, 0);
    restartAfter(toNoon + 60);
    EXPECT_EQ(lastReport(), first);
    restartAfter(toNoon + 86400);
    EXPECT_GT(lastReport(), first);
}

}  // namespace
