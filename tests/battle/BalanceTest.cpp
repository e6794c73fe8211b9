// The data against the real rules: which team wins which battle. It is the one that players usually have by then, or the
// six cheapest dragons in the order in which they get them, fed and evolved as they would. BALANCE=1 prints the level of
// these six that each battle asks for.
#include "engine/files/Settings.h"
#include "game/campaign/TowerOblivion.h"
#include "game/challenges/ColosseumFakePlayerManager.h"
#include "tests/battle/Arena.h"

namespace {

constexpr int fights = 100;
constexpr int mostlyWon = 70, mostlyLost = 30, everyThird = 33;  // of these

class Balance : public Arena {
protected:
    // Against the opponents in the save.
    int winsOf(const ProductData::List& ours, bool withSkills) {
        const auto theirs = ProductData::getOpponentFighterList();
        std::vector<Fighter> rested;
        for (const auto& dragon : ours) rested.emplace_back(dragon, true);
        for (const auto& dragon : theirs) rested.emplace_back(dragon, false);
        int wins = 0;
        for (int time = 0; time < fights; ++time) {
            std::vector<Fighter> all = rested;
            Team owned, opponents;
            for (Fighter& each : all) (each.isOwned ? owned : opponents).push_back(&each);
            AutoTurns turns(owned, opponents, withSkills);
            while (const auto attack = turns.nextAttack()) turns.resolve(*attack);
            wins += turns.isWon();
        }
        return wins;
    }

    void printLevelNeeded(const std::string& battle, size_t dragons, bool withSkills) {
        if (!std::getenv("BALANCE")) return;
        int low = 1, high = highestLevel;
        while (low < high) {
            const int level = (low + high) / 2;
            if (winsOf(startersAt(level, dragons), withSkills) >= fights * 4 / 5)
                high = level;
            else
                low = level + 1;
        }
        std::printf("%s: %zu dragons of level %d\n", battle.c_str(), dragons, low);
    }
};

TEST_F(Balance, TheFirstBattlesAskForTheStartersAsTheyAreByThen) {
    // A stretch ends with its last battle.
    const struct {
        int last;
        size_t dragons;
        int level;
    } stretches[] = {{1, 1, 1},  {4, 3, 1},  {5, 3, 2},   {9, 4, 5},
                     {10, 4, 5}, {14, 5, 8}, {17, 6, 14}, {19, 6, 16}};
    int battle = 1;
    for (const auto& planned : stretches)
        for (; battle <= planned.last; ++battle) {
            prepare(battle);
            printLevelNeeded(std::to_string(battle), planned.dragons, true);
            EXPECT_GE(winsOf(startersAt(planned.level, planned.dragons), true), mostlyWon) << battle;
        }
}

TEST_F(Balance, EveryLaterBattleFallsToTheUsualTeamAndNoBossToAnEarlierOne) {
    const std::vector<UsualTeam> teams = usualTeams();
    ASSERT_EQ(teams.back().battle, 100);
    int battle = 20;
    for (size_t i = 0; i < teams.size(); ++i)
        for (; battle <= teams[i].battle; ++battle) {
            SCOPED_TRACE("battle " + std::to_string(battle));
            prepare(battle);
            EXPECT_GE(winsOf(teams[i].dragons, true), everyThird);
            if (battle == teams[i].battle && i > 1) EXPECT_LE(winsOf(teams[i - 2].dragons, true), mostlyLost);
        }
}

TEST_F(Balance, WhoDoesWhatTheWizardAsksNeverLosesTheFirstBattles) {
    const ProductData::List taught{startersAt(2)[0], startersAt(3)[1], startersAt(2)[2]};
    for (int battle = 1; battle <= 4; ++battle) {
        prepare(battle);
        EXPECT_EQ(winsOf(taught, true), fights) << "battle " << battle;
    }
}

TEST_F(Balance, TheTowerAsksForTheLevelsItWasPlannedFor) {
    const struct { int towerLevel, from, level; } cases[] = {{5, 7, 11}, {20, 11, 19}, {40, 20, 27}};
    for (const auto& each : cases) {
        SCOPED_TRACE(each.towerLevel);
        engine::Settings::setInt("OblivionLevel", each.towerLevel);
        TowerOblivion::loadBattleData();
        printLevelNeeded("tower " + std::to_string(each.towerLevel), std::size(starters), false);
        EXPECT_GE(winsOf(startersAt(each.level), false), mostlyWon);
        EXPECT_LE(winsOf(startersAt(each.from / 2), false), mostlyLost);
    }
}

TEST_F(Balance, AFullTeamBeatsEveryTournamentMaster) {
    const struct { int stars, masterLevel, level; } cases[] = {{3, 60, 10}, {4, 102, 33}, {5, 102, 36}};
    game().battleId = static_cast<int>(game().battleType = BattleType::Tournament);
    for (const auto& each : cases)
        for (int serial = 1; serial <= 25; ++serial) {
            const DBProductInfo master = ColosseumFakePlayerManager::bossOf(serial);
            if (master.star != each.stars) continue;
            DBMyFighter::deleteOpponentDatabase();
            ProductData::createOpponentFighterInDatabase(master.productid, each.masterLevel, game().battleId,
                                                         0);
            printLevelNeeded(master.name, std::size(starters), false);
            EXPECT_GE(winsOf(startersAt(each.level), false), mostlyWon) << master.name;
        }
}

}  // namespace
