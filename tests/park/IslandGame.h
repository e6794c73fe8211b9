// The real game on its real assets, from an empty home folder to the island of a new player.
#pragma once

#include <gtest/gtest.h>

#include <cstdlib>
#include <memory>
#include <string>
#include <utility>

#include "desktop/Player.h"
#include "engine/app/Stage.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "game/data/Resources.h"
#include "game/goals/Goal.h"
#include "game/park/Building.h"
#include "game/park/GameNode.h"
#include "game/park/PLOMTiledMap.h"
#include "tests/TemporaryFolder.h"

class IslandGame : public testing::Test {
protected:
    explicit IslandGame(engine::Size window = {720, 1280}, float inset = 0, std::string language = "en")
        : window(window), inset(inset), language(std::move(language)) {
        setenv("SDL_VIDEODRIVER", "offscreen", 0);
        setenv("SDL_AUDIODRIVER", "dummy", 0);
        start();
    }
    ~IslandGame() override {
        EXPECT_EQ(program ? engine::missingAssets() : "", "");
        program.reset();
    }

    void start(double secondsLater = 0) {
        program = std::make_unique<Program>(ProgramOptions{
            .headless = true, .size = window, .inset = inset, .home = home, .assets = ASSET_ROOT});
        program->setLanguage(language);
        ASSERT_TRUE(program->start());
        player = std::make_unique<Player>(*program);
        engine::WallClock::moveBy(secondsLater);
        pass(6);  // the loading scene
        ASSERT_TRUE(island()) << "the island has not come up";
    }
    // Ends the program and starts it again some seconds later on its clock.
    void restartAfter(double seconds) {
        player.reset();
        program.reset();
        start(seconds);
        pass(1.5f);
    }
    // Finishes all goals, so that they neither guide the player nor pay coins during the test.
    static void finishGoals() {
        Databases::save.run("UPDATE my_goal SET goal_status=?", DBMyGoal::paid);
        Goal::sharedManager()->findAllGoal();
    }
    void pass(float seconds) { EXPECT_EQ(player->wait(seconds), ""); }

    static GameApplication& game() { return *GameApplication::sharedApplication(); }
    static GameNode* island() { return game().gameNode.get(); }
    static int amount(int resource) { return Resources::sharedManager()->amountOfResource(resource); }

    // Converts a position to the coordinates of `player`, which begin in the upper left corner.
    static engine::Vec2 onScreen(engine::Vec2 world) {
        return {world.x, engine::Stage::windowSize().height - world.y};
    }
    // The position of the middle of an object's cells on the screen.
    static engine::Vec2 placeOf(const PlacedNode& object) {
        return onScreen(
            island()->toWorld(PLOMTiledMap::sharedManager()->positionForTileMap(object.tileRect.middle())));
    }
    void tap(const PlacedNode& object) {
        object.setFocus(0);
        EXPECT_EQ(player->tap(placeOf(object)), "");
        pass(0.5f);  // otherwise the next tap would count as a double tap
    }

    const engine::Size window;
    const float inset;  // distance of the safe area from the window's edges, in points
    const std::string language;
    const TemporaryFolder folder;
    const std::string& home = folder.path;
    std::unique_ptr<Program> program;
    std::unique_ptr<Player> player;
};
