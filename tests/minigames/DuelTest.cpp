// The four duel games: their rules, and every level of their tables won by touches on the smallest screen.
#include "game/data/DBProductInfo.h"
#include "game/minigames/duel/DuelLevels.h"
#include "game/minigames/frame/MinigameGameOver.h"
#include "game/minigames/frame/PlayerSelection.h"
#include "tests/minigames/MinigameTest.h"

namespace {

using Result = DuelMatch::Result;

TEST(DuelMatch, ATieLosesAndAGuardComesFirst) {
    EXPECT_EQ(DuelLevels::tower(2).fight(0), Result::lost);
    DuelMatch match = DuelLevels::tower(14);
    EXPECT_EQ(match.fight(1), Result::guardBeaten);
    EXPECT_EQ(match.playerLevel, 20);
    EXPECT_EQ(match.fight(1), Result::lost);
}

TEST(DuelMatch, AnyStoredLevelGivesAMatch) {
    for (int level : {INT32_MIN, -4, 0, 36, 9999, INT32_MAX}) {
        for (auto table : {DuelLevels::tower, DuelLevels::pillar, DuelLevels::floatingTower})
            EXPECT_FALSE(table(level).enemies.empty());
        EXPECT_EQ(DuelLevels::levelAfter(level), level == 36 ? 37 : level < 1 ? 2 : 1);
    }
}

struct Game {
    const char *panel, *levelKey;
    DuelMatch (*table)(int);
    int levels;
};

class Duel : public MinigameTest {
protected:
    static void dragOnto(int enemy) {
        TouchDispatcher::began(0, placeOf("player"));
        TouchDispatcher::ended(0, placeOf("enemy-" + std::to_string(enemy)));
    }

    // Enemies may be beaten in any possible order, because levels only grow. Takes the last one first, the
    // hardest case for a scrolling view.
    void winLevel(const Game& duel, int level, float framesPerSecond) {
        SCOPED_TRACE(duel.panel + (" " + std::to_string(level)));
        Settings::setInt(duel.levelKey, level);
        ASSERT_EQ(player->openPanel(duel.panel), "");
        for (DuelMatch match = duel.table(level); !match.isWon();) {
            int enemy = static_cast<int>(match.enemies.size());
            DuelMatch tried;
            do {
                ASSERT_GE(--enemy, 0) << "it can't be won";
                EXPECT_EQ(DBProductInfo::getProductInfo(match.enemies[enemy].kind).productid,
                          match.enemies[enemy].kind);
                tried = match;
                if (tried.enemies[enemy].beaten || !isInView(enemy)) continue;
                if (tried.fight(enemy) == Result::guardBeaten) tried.fight(enemy);
            } while (tried.enemies[enemy].beaten == match.enemies[enemy].beaten);
            dragOnto(enemy);
            play(match.enemies[enemy].guardLevel != 0 ? 4.4f : 3.1f, framesPerSecond);
            match = tried;
        }
        play(0.8f, framesPerSecond);
        EXPECT_EQ(Settings::getInt(duel.levelKey), level + 1);
        ASSERT_TRUE(StorePanel::findOpen<MinigameGameOver>());
        closePanels();
    }
    static bool isInView(int enemy) {
        return find(*StorePanel::findOpen<Minigame>(), "enemy-" + std::to_string(enemy))
                   ->worldBox()
                   .middle()
                   .x < Stage::windowSize().width;
    }
};

constexpr Game games[] = {{"TowerMinigame", "Tower_Minigame_Level_", DuelLevels::tower, 35},
                          {"PillarMinigame", "Pillar_Minigame_Level_", DuelLevels::pillar, 9},
                          {"RescueMission", "Rescue_Minigame_Level_", DuelLevels::rescue, 9},
                          {"FloatingTower", "Float_Tower_Minigame_Level_", DuelLevels::floatingTower, 3}};

TEST_F(Duel, EveryLevelCanBeWonAtThirtyFrames) {
    for (const Game& duel : games)
        for (int level = 1; level <= duel.levels; ++level) winLevel(duel, level, 30);
    EXPECT_EQ(PlayerSelection::getMinigameProgress(), 35 + 9 + 9 + 3);
}

TEST_F(Duel, PlaysAlikeAtAHundredAndTwentyFrames) {
    for (const Game& duel : games) winLevel(duel, 2, 120);
}

TEST_F(Duel, ANumberBelongsToItsDragonAndAHiddenEnemyIsNoTarget) {
    Settings::setInt("Pillar_Minigame_Level_", 2);
    ASSERT_EQ(player->openPanel("PillarMinigame"), "");
    dragOnto(0);
    play(3, 30);
    const Node& pillar = *find(*StorePanel::findOpen<Minigame>(), "enemy-1")->parent();
    const Rect number = find(pillar, "enemyLevel")->worldBox();
    const Vec2 upperPart = number.middle() + Vec2{0, number.height / 4};
    TouchDispatcher::began(0, upperPart);
    TouchDispatcher::ended(0, upperPart);
    play(7, 10);
    EXPECT_FALSE(StorePanel::findOpen<MinigameGameOver>()) << "it fought the boss above";
    closePanels();

    Settings::setInt("Rescue_Minigame_Level_", 5);
    ASSERT_EQ(player->openPanel("RescueMission"), "");
    TouchDispatcher::began(0, placeOf("player"));
    TouchDispatcher::ended(0, {0.99f * Stage::windowSize().width, 0.45f * Stage::windowSize().height});
    play(7, 10);
    EXPECT_FALSE(StorePanel::findOpen<MinigameGameOver>());
}

TEST_F(Duel, TheViewStopsMovingBeforeTheNextTouchCounts) {
    Settings::setInt("Rescue_Minigame_Level_", 5);
    ASSERT_EQ(player->openPanel("RescueMission"), "");
    const Vec2 before = placeOf("enemy-1");
    dragOnto(0);
    play(1.2f, 30);
    const Vec2 duringTheFight = placeOf("enemy-1");
    EXPECT_NE(duringTheFight, before);
    play(2, 30);
    EXPECT_EQ(placeOf("enemy-1"), duringTheFight) << "a touch may hit the enemy that comes to this place";
}

TEST_F(Duel, ClosingAtAnyMomentOfAFightDoesNoHarm) {
    for (const Game& duel : games)
        for (int enemy : {0, 1})
            for (float seconds : {0.f, 0.6f, 1.2f, 1.7f}) {
                Settings::setInt(duel.levelKey, 3);
                ASSERT_EQ(player->openPanel(duel.panel), "");
                dragOnto(enemy);
                play(seconds, 30);
                closePanels();
                play(3, 10);
                EXPECT_FALSE(StorePanel::findOpen<StorePanel>());
            }
    EXPECT_EQ(PlayerSelection::getMinigameProgress(), 0);
}

}  // namespace
