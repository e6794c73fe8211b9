// Wins every level of the board and chase games by touches.
#include "desktop/SceneSetup.h"
#include "engine/core/Random.h"
#include "game/minigames/arena/DragonEvolution.h"
#include "game/minigames/drawandfight/FoodFigure.h"
#include "game/minigames/frame/MinigameGameOver.h"
#include "game/minigames/frame/UnhatchedKinds.h"
#include "game/minigames/joystick/TouchJoystick.h"
#include "game/minigames/joystick/TouchPadButton.h"
#include "game/minigames/mergegrid/MergeBoard.h"
#include "game/minigames/minesweeper/MineSweeperBoard.h"
#include "tests/minigames/MinigameTest.h"

namespace {

class BoardGames : public MinigameTest, public testing::WithParamInterface<float> {
protected:
    void open(const char* panel, const char* levelKey, int level) {
        key = levelKey;
        Settings::setInt(key, level);
        Random::seed(static_cast<unsigned>(level));
        ASSERT_EQ(player->openPanel(panel), "");
        game = StorePanel::findOpen<Minigame>();
    }
    void expectWin(int nextLevel) {
        for (int second = 0; second < 10 && !StorePanel::findOpen<MinigameGameOver>(); ++second)
            play(1, GetParam());
        EXPECT_EQ(Settings::getInt(key), nextLevel);
        closePanels();
    }
    // Moves a finger that stays down, ten times a second, until the game is decided.
    void steer(const std::function<Vec2()>& finger) {
        TouchDispatcher::began(0, Stage::windowSize().middle());
        for (int step = 0; step < 6000 && !game->isDecided(); ++step) {
            TouchDispatcher::moved(0, finger());
            play(0.101f, GetParam());
        }
        TouchDispatcher::cancelAll();
    }
    int playerLevel() const {
        return std::stoi(dynamic_cast<const Label&>(*find(*game, "playerLevel")).text());
    }
    // An enemy on the screen that the player can beat and that has no stronger one nearby.
    const Node* findPrey(float room) const {
        std::vector<const RankedDragon*> weak, strong;
        const Node* waves = game->childByName("passing");
        for (const Node* child : (waves ? waves : game.get())->children())
            if (auto* enemy = dynamic_cast<const RankedDragon*>(child); enemy && child->name() == "enemy")
                (enemy->level() <= playerLevel() ? weak : strong).push_back(enemy);
        for (const Node* prey : weak)
            if (Rect::of(Stage::windowSize()).contains(prey->position()) &&
                std::ranges::none_of(
                    strong, [&](auto* other) { return other->position().distance(prey->position()) < room; }))
                return prey;
        return nullptr;
    }

    // Chases take long, so at the high frame rate only the last level is played.
    void winEveryLevel(const char* panel, const char* levelKey, int levels,
                       const std::function<void(int)>& chase) {
        for (int level = GetParam() > 60 ? levels : 1; level <= levels; ++level) {
            SCOPED_TRACE(level);
            open(panel, levelKey, level);
            chase(level);
            expectWin(level % levels + 1);
        }
    }
    // Returns the direction to the nearest fruit that the dragon may eat, or to the gate once it is strong
    // enough.
    Vec2 directionInArena(const RankedDragon& dragon, float zoom, int levelNeeded) const {
        const Vec2 gate = Vec2{900, 480} * zoom - dragon.position();
        if (playerLevel() >= levelNeeded || gate.x < -100 * zoom)
            return std::abs(gate.y) > 30 ? gate : Vec2{1, 0};
        Vec2 nearest{-1000, 0};
        for (const Node* fruit : dragon.parent()->children()) {
            const bool isEdible = fruit->name() == "banana" ||
                                  (fruit->name() == "apple" && dragon.age() >= DragonAge::adult) ||
                                  (fruit->name() == "burger" && dragon.age() == DragonAge::legendary);
            const Vec2 to = fruit->position() - dragon.position();
            if (isEdible && to.length() < nearest.length()) nearest = to;
        }
        return nearest;
    }

    const char* key = "";
    RefPtr<Minigame> game;
};
INSTANTIATE_TEST_SUITE_P(FramesASecond, BoardGames, testing::Values(30.f, 120.f));

TEST_P(BoardGames, Minesweeper) {
    for (int level = -1; level < 6; ++level) {
        open("MineSweeperBoard", "MineSweeper_Level_", level);
        const auto& cells = StorePanel::findOpen<MineSweeperBoard>()->mineField().cells();
        // The mines are tapped last, because they are harmless once the level is won.
        for (const bool mine : {false, true})
            for (size_t cell = 0; cell < cells.size(); ++cell) {
                if (cells[cell].isMine != mine) continue;
                const Vec2 place = placeOf("block-" + std::to_string(cell));
                TouchDispatcher::began(0, place);
                TouchDispatcher::ended(0, place);
            }
        expectWin(level + 1);
    }
    EXPECT_EQ(Settings::getInt("MineSweeper_best_"), 2);
}

TEST_P(BoardGames, DrawAndFight) {
    for (int level = 1; level <= 15; ++level) {
        open("DrawAndFight", "Draw_And_Fight_Level_", level);
        TouchDispatcher::began(0, placeOf("food-0"));
        for (size_t food = 1; food < FoodFigure(drawAndFightLevels[level - 1]).places().size(); ++food)
            TouchDispatcher::moved(0, placeOf("food-" + std::to_string(food)));
        TouchDispatcher::ended(0, {});
        expectWin(level % 15 + 1);
    }
}

TEST_P(BoardGames, MergeGrid) {
    struct Level {
        int number, next;
        std::vector<std::pair<int, int>> moves;
    };
    const std::vector<std::pair<int, int>> allAges{{2, 9}, {4, 13}, {15, 12}, {6, 9}, {3, 12}, {5, 13}};
    const Level levels[] = {{1, 2, {{0, 5}}},
                            {2, 3, {{8, 1}, {7, 4}, {6, 1}, {14, 2}}},
                            {3, 4, {{13, 5}, {11, 0}, {4, 3}, {15, 7}}},
                            {372, 1, allAges},
                            {-4, 369, allAges}};
    for (const Level& level : levels) {
        open("MergeGrid", "MergeGrid_Minigame_Level_", level.number);
        for (const auto& [from, to] : level.moves) {
            TouchDispatcher::began(0, placeOf("cell-" + std::to_string(from)) + Vec2{0, 30});
            TouchDispatcher::ended(0, placeOf("cell-" + std::to_string(to)));
            play(0.6f, GetParam());
        }
        expectWin(level.next);
    }
}

TEST_P(BoardGames, HyperEvolution) {
    winEveryLevel("HyperEvolution", "Hyper_Evolution_Level_", 19, [&](int) {
        steer([&] {
            const Node* prey = findPrey(80);
            return prey ? prey->position() - Vec2{0, 50} : Vec2{320, 0};
        });
    });
}

TEST_P(BoardGames, WantedDragon) {
    winEveryLevel("WantedDragon", "WantedDragon_Minigame_Level_", 25, [&](int) {
        TouchDispatcher::began(0, placeOf("start"));
        TouchDispatcher::ended(0, placeOf("start"));
        steer([&] {
            const Node* prey = findPrey(180);
            return prey ? prey->position() : Vec2{320, 800};
        });
    });
}

TEST_P(BoardGames, Arena) {
    winEveryLevel(
        "DragonEvolutionMainNode", "Dragon_Evolution_Level_", ArenaRules::arenaLevelCount, [&](int level) {
            const auto& dragon = dynamic_cast<const RankedDragon&>(*find(*game, "player"));
            const float zoom = dragon.y() / ArenaRules::start.y;
            const int levelNeeded = ArenaRules::levelTarget(ArenaRules::arenaEnemyLevels(level - 1)) - 1;
            steer([&] {
                const Vec2 way = directionInArena(dragon, zoom, levelNeeded);
                return Stage::windowSize().middle() + way * (100 / way.length());
            });
        });
}

class Chases : public MinigameTest {};

TEST_F(Chases, ClosingWithAFingerDownDoesNoHarm) {
    for (const char* panel : {"MineSweeperBoard", "MergeGrid", "WantedDragon", "DrawAndFight",
                              "HyperEvolution", "DragonEvolutionMainNode"})
        for (const float seconds : {0.f, 0.4f, 5.f}) {
            ASSERT_EQ(player->openPanel(panel), "");
            for (const float y : {230.f, 450.f, 530.f}) {
                TouchDispatcher::began(0, {255, y});
                TouchDispatcher::began(1, {100, 480});
                TouchDispatcher::moved(0, {385, y});
                TouchDispatcher::ended(0, {385, y});
                TouchDispatcher::ended(1, {200, 400});
            }
            TouchDispatcher::began(0, {100, 480});
            play(seconds, 10);
            closePanels();
            TouchDispatcher::ended(0, {300, 300});
            play(8, 10);
            EXPECT_FALSE(StorePanel::findOpen<StorePanel>()) << panel;
        }
}

TEST_F(Chases, APlayerWhoOwnsEveryKindStillMeetsDragons) {
    for (const DBProductInfo& kind : unhatchedKinds())
        ASSERT_EQ(SceneSetup::addDragon(std::to_string(kind.productid), 1), "");
    ASSERT_TRUE(unhatchedKinds().empty());
    Settings::setInt("MergeGrid_Minigame_Level_", 372);
    ASSERT_EQ(player->openPanel("MergeGrid"), "");
    EXPECT_TRUE(find(*StorePanel::findOpen<Minigame>(), "oldBody"));
    closePanels();
    ASSERT_EQ(player->openPanel("WantedDragon"), "");
    ASSERT_EQ(player->tap("start"), "");
    play(2, 10);
    EXPECT_TRUE(find(*StorePanel::findOpen<Minigame>(), "enemy"));
}

TEST_F(Chases, TheStickStaysOnItsRingAndFollowsOneFinger) {
    ASSERT_EQ(player->openPanel("MergeGrid"), "");
    Node& panel = *StorePanel::findOpen<Minigame>();
    auto* stick = panel.add(TouchJoystick::create({0, 0, 160, 160}), {200, 200}, 5);
    TouchDispatcher::began(0, {200, 200});
    TouchDispatcher::moved(0, {200, 0});
    TouchDispatcher::began(1, {220, 200});
    TouchDispatcher::ended(1, {220, 200});
    EXPECT_NEAR(stick->getDegrees(), 270, 0.01);
    EXPECT_NEAR(stick->getVelocity().y, -1, 0.01);
    stick->setIsDPad(true);
    TouchDispatcher::moved(0, {213, 216});
    EXPECT_NEAR(stick->getStickPosition().y, 80, 0.01);
    TouchDispatcher::cancelAll();
    EXPECT_EQ(stick->getVelocity(), Vec2{});

    using enum TouchPadButton::Kind;
    for (const auto& [kind, whileHeld, afterwards] :
         {std::tuple{pulse, false, false}, {holdable, true, false}, {toggleable, true, true}}) {
        auto* button = panel.add(TouchPadButton::create(kind), {500, 100}, 5);
        pass(0.5f);  // otherwise the next tap would count as a double tap
        TouchDispatcher::began(0, {510, 100});
        EXPECT_TRUE(button->getValue());
        play(0.1f, 30);
        EXPECT_EQ(button->getValue(), whileHeld);
        TouchDispatcher::ended(0, {510, 100});
        EXPECT_EQ(button->getValue(), afterwards);
    }
}

}  // namespace
