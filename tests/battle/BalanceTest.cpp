// Tests the data with the real rules: which team wins which battle. Uses either the typical team at that
// battle, or the six cheapest dragons, raised as a player would. With BALANCE=1, prints the level that these
// six need for each battle, and for fights by hand the highest level of opponents that the team beats.
#include "engine/core/Random.h"
#include "engine/files/Settings.h"
#include "game/campaign/TowerOblivion.h"
#include "game/challenges/ColosseumFakePlayerManager.h"
#include "tests/battle/Arena.h"

namespace {

constexpr int fights = 100;
constexpr int mostlyWon = 70, mostlyLost = 30, everyThird = 33;  // wins in 100 fights

class Balance : public Arena {
protected:
    // The starters that a player has until he wins `lastBattle`: their number and level.
    struct PlannedTeam {
        int lastBattle;
        size_t dragons;
        int level;
    };
    // The weakest teams for which the first battles are designed.
    static constexpr PlannedTeam plannedTeams[] = {{1, 1, 1},  {4, 3, 1},  {5, 3, 2},   {9, 4, 5},
                                                   {10, 4, 5}, {14, 5, 8}, {17, 6, 14}, {19, 6, 16}};
    // The teams of a player who follows the game's suggestions in the first hour
    // (tests/play/first-hour.script).
    static constexpr PlannedTeam firstHourTeams[] = {
        {2, 2, 1}, {5, 3, 5}, {10, 4, 10}, {14, 5, 10}, {16, 6, 10}};

    // The number of wins against the opponents in the save.
    int winsOf(const ProductData::List& ours, bool withSkills) {
        const auto theirs = ProductData::getOpponentFighterList();
        std::vector<Fighter> unhurt;
        for (const auto& dragon : ours) unhurt.emplace_back(dragon, true);
        for (const auto& dragon : theirs) unhurt.emplace_back(dragon, false);
        int wins = 0;
        for (int fight = 0; fight < fights; ++fight) {
            std::vector<Fighter> all = unhurt;
            Team owned, opponents;
            for (Fighter& each : all) (each.isOwned ? owned : opponents).push_back(&each);
            AutoTurns turns(owned, opponents, withSkills);
            while (const auto attack = turns.nextAttack()) turns.resolve(*attack);
            wins += turns.isWon();
        }
        return wins;
    }

    // Returns whether the player wins a fight by hand in which he always uses the strongest attack and never
    // swaps dragons.
    static bool isWonByHand(const Team& ours, const Team& theirs) {
        while (true) {
            const auto own = std::ranges::find_if(ours, &Fighter::isAlive),
                       target = std::ranges::find_if(theirs, &Fighter::isAlive);
            strike(**own, **target, strongestAttack(**own, **target));
            const auto opponent = std::ranges::find_if(theirs, &Fighter::isAlive);
            if (opponent == theirs.end()) return true;
            const int attack = engine::Random::between(0, static_cast<int>((*opponent)->skills.size()));
            strike(**opponent, **own, attack == 0 ? 0 : (*opponent)->skills[attack - 1].skillid);
            if (!isAnyAlive(ours)) return false;
        }
    }
    static int strongestAttack(const Fighter& own, const Fighter& target) {
        const FightAttributes pair = own.against(target);
        std::pair<int, int> best;  // damage and skill
        best.first = pair.hpMinusForFight(FightAttributes::ownedSide, 0);
        for (const DBSkillInfo& skill : own.skills)
            if (skill.unlock_level > 0)
                best = std::max(
                    best, {pair.hpMinusForFight(FightAttributes::ownedSide, skill.skillid), skill.skillid});
        return best.second;
    }
    // Percentage of wins for all choices of three dragons from a team, against the opponents in the save.
    static int winsByHand(const ProductData::List& dragons) {
        constexpr int fightsByHand = 60;  // three for each choice of three dragons from six
        std::vector<Fighter> theirs;
        for (const auto& dragon : ProductData::getOpponentFighterList()) theirs.emplace_back(dragon, false);
        int won = 0;
        std::vector<int> chosen(dragons.size());
        std::fill_n(chosen.rbegin(), std::min<size_t>(3, dragons.size()), 1);
        for (int fight = 0; fight < fightsByHand; ++fight, std::ranges::next_permutation(chosen)) {
            std::vector<Fighter> three, unhurt = theirs;
            for (size_t i = 0; i < dragons.size(); ++i)
                if (chosen[i]) three.emplace_back(dragons[i], true);
            Team owned, opponents;
            for (Fighter& each : three) owned.push_back(&each);
            for (Fighter& each : unhurt) opponents.push_back(&each);
            won += isWonByHand(owned, opponents);
        }
        return 100 * won / fightsByHand;
    }
    static void printLevelBeatenByHand(int battle, const ProductData::List& dragons) {
        if (!std::getenv("BALANCE")) return;
        const auto kinds = DBBattleInfo::readOpponents(DBBattleInfo::create(battle).currentOpponents(), 3);
        for (const int share : {80, 50}) {
            int low = 0, high = 100;
            while (low < high) {
                const int level = (low + high + 1) / 2;
                DBMyFighter::deleteOpponentDatabase();
                for (const auto& each : kinds)
                    ProductData::createOpponentFighterInDatabase(each.kind, level, battle, 0);
                if (winsByHand(dragons) >= share)
                    low = level;
                else
                    high = level - 1;
            }
            std::printf("%d by hand: level %d in %d%%\n", battle, low, share);
        }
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

TEST_F(Balance, TheFirstBattlesAreWonByTheStartersOfThatTime) {
    int battle = 1;
    for (const auto& planned : plannedTeams)
        for (; battle <= planned.lastBattle; ++battle) {
            prepare(battle);
            printLevelNeeded(std::to_string(battle), planned.dragons, true);
            EXPECT_GE(winsOf(startersAt(planned.level, planned.dragons), true), mostlyWon) << battle;
        }
}

TEST_F(Balance, TheUsualTeamWinsEveryLaterBattleAndAnEarlierOneNoBoss) {
    const std::vector<UsualTeam> teams = usualTeams();
    ASSERT_EQ(teams.back().battle, 100);
    int battle = 20;
    for (size_t i = 0; i < teams.size(); ++i)
        for (; battle <= teams[i].battle; ++battle) {
            SCOPED_TRACE("battle " + std::to_string(battle));
            prepare(battle);
            EXPECT_GE(winsOf(teams[i].dragons, true), everyThird);
            if (battle == teams[i].battle && i > 1) {
                EXPECT_LE(winsOf(teams[i - 2].dragons, true), mostlyLost);
            }
        }
}

TEST_F(Balance, ByHandANewcomerMostlyWinsAndUsualTeamsWinTheLaterBattles) {
    setRemote("fightDragonType2", "2");
    const std::vector<UsualTeam> teams = usualTeams();
    const auto teamAt = [&](int battle) {
        for (const PlannedTeam& each : firstHourTeams)
            if (battle <= each.lastBattle) return startersAt(each.level, each.dragons);
        return std::ranges::find_if(teams, [&](const auto& each) { return battle <= each.battle; })->dragons;
    };
    for (int battle = 1; battle <= teams.back().battle; ++battle) {
        prepare(battle);
        const ProductData::List dragons = teamAt(battle);
        EXPECT_GE(winsByHand(dragons), battle <= teams.front().battle ? mostlyWon : everyThird)
            << "battle " << battle;
        printLevelBeatenByHand(battle, dragons);
    }
}

TEST_F(Balance, FollowingTheWizardWinsTheFirstBattles) {
    const ProductData::List taught{startersAt(2)[0], startersAt(3)[1], startersAt(2)[2]};
    for (int battle = 1; battle <= 4; ++battle) {
        prepare(battle);
        EXPECT_EQ(winsOf(taught, true), fights) << "battle " << battle;
    }
}

TEST_F(Balance, TheTowerIsWonAtThePlannedLevels) {
    const struct {
        int towerLevel, lowestLevel, sufficientLevel;
    } cases[] = {{5, 7, 11}, {20, 11, 19}, {40, 20, 27}};
    for (const auto& each : cases) {
        SCOPED_TRACE(each.towerLevel);
        engine::Settings::setInt("OblivionLevel", each.towerLevel);
        TowerOblivion::loadBattleData();
        printLevelNeeded("tower " + std::to_string(each.towerLevel), std::size(starters), false);
        EXPECT_GE(winsOf(startersAt(each.sufficientLevel), false), mostlyWon);
        EXPECT_LE(winsOf(startersAt(each.lowestLevel / 2), false), mostlyLost);
    }
}

TEST_F(Balance, AFullTeamBeatsEveryTournamentMaster) {
    const struct {
        int stars, masterLevel, level;
    } cases[] = {{3, 60, 10}, {4, 102, 33}, {5, 102, 36}};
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
