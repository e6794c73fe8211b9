#include <minizip/zip.h>

#include <map>

#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "game/app/Times.h"
#include "game/challenges/Challenge.h"
#include "game/challenges/Challenge9Summon.h"
#include "game/challenges/ChallengeData.h"
#include "game/challenges/ChallengeDownloader.h"
#include "game/challenges/ChallengeTokens.h"
#include "game/challenges/ChallengeWindow.h"
#include "game/challenges/ColosseumFakePlayerManager.h"
#include "game/challenges/ComponentProgress.h"
#include "game/challenges/FightRequirement.h"
#include "game/challenges/TournamentOpponents.h"
#include "game/data/DBUserInfo.h"
#include "game/data/ProductData.h"
#include "game/data/Trade.h"
#include "tests/TestServer.h"
#include "tests/park/IslandGame.h"

namespace {

using engine::Files::exists;
using engine::WallClock::moveBy;
using Tournaments = ColosseumFakePlayerManager;

class ChallengeTest : public IslandGame {
protected:
    static constexpr int forestTrial = 302, acorn = 3023, day = 86400;

    bool fetch(const TestServer::Answer& answer) {
        server.answerWith(answer);
        ChallengeDownloader::create(forestTrial, server.url);
        EXPECT_TRUE(TestServer::waitUntil([] { return !ChallengeDownloader::isRunning(forestTrial); }));
        return !game().challenges.empty();
    }
    static std::string realPack() { return engine::Files::readText("Packs/challenge-302.zip"); }
    std::string packOf(const std::map<std::string, std::string>& files) const {
        const std::string path = home + "/made.zip";
        zipFile zip = zipOpen(path.c_str(), APPEND_STATUS_CREATE);
        for (const auto& [name, content] : files) {
            zipOpenNewFileInZip(zip, name.c_str(), nullptr, nullptr, 0, nullptr, 0, nullptr, Z_DEFLATED, 6);
            zipWriteInFileInZip(zip, content.data(), static_cast<unsigned>(content.size()));
            zipCloseFileInZip(zip);
        }
        zipClose(zip, nullptr);
        return engine::Files::readText(path);
    }
    static TestServer::Answer answerOf(std::string body, int status = 200, bool cutOff = false) {
        return {status, std::move(body), "", cutOff};
    }
    static int stages() { return Databases::save.integer("SELECT count(*) FROM challenge_component"); }

    TestServer server;
};

TEST_F(ChallengeTest, OnlyAWholePackBringsItsChallenge) {
    std::string damaged = realPack();
    damaged[damaged.size() / 2] ^= 1;
    for (const auto& answer : {answerOf("", 404), answerOf(realPack(), 200, true), answerOf(damaged),
                               answerOf("<html>"), answerOf(packOf({{"other/update.txt", ""}}))}) {
        EXPECT_FALSE(fetch(answer));
        EXPECT_EQ(stages(), 0);
        EXPECT_FALSE(exists(home + "/challenge-302"));
    }
    ASSERT_TRUE(fetch(answerOf(realPack())));
    EXPECT_EQ(server.requests().back().target, "/challenge-302.zip");
    EXPECT_EQ(ChallengeData::objectAt(0)->components.size(), 3u);
}

TEST_F(ChallengeTest, APackWithoutRowsIsFetchedAgain) {
    EXPECT_FALSE(fetch(answerOf(packOf({{"challenge-302/update.txt", "INSERT INTO chalenge VALUES(302)"}}))));
    EXPECT_TRUE(fetch(answerOf(realPack())));
}

TEST_F(ChallengeTest, OnlyTokensAndFightsNeedStages) {
    ASSERT_TRUE(Databases::save.run("UPDATE challenge SET challenge_type=5 WHERE challengeid=302"));
    EXPECT_TRUE(fetch(answerOf(packOf({{"challenge-302/update.txt", ""}}))));
}

TEST_F(ChallengeTest, AHostilePackReachesNothingOutsideItsFolder) {
    const std::string update =
        "ATTACH DATABASE '" + home + "/stolen' AS other\nDROP TABLE my_product\n" +
        "DELETE FROM settings\nINSERT INTO challenge_component(challengeid) VALUES(302)";
    const int dragons = Databases::save.integer("SELECT count(*) FROM my_product");
    fetch(answerOf(packOf({{"challenge-302/update.txt", update},
                           {"../escaped", "x"},
                           {"challenge-302/../../escaped", "x"},
                           {"challenge-303/update.txt", "x"},
                           {"scores.sqlite", "x"}})));
    for (const char* file : {"/stolen", "/escaped", "/challenge-303"})
        EXPECT_FALSE(exists(home + file)) << file;
    EXPECT_TRUE(engine::Files::readText(home + "/scores.sqlite").starts_with("SQLite"));
    EXPECT_EQ(Databases::save.integer("SELECT count(*) FROM my_product"), dragons);
    EXPECT_GT(Databases::save.integer("SELECT count(*) FROM settings"), 0);
    EXPECT_EQ(stages(), 1);
}

TEST_F(ChallengeTest, ActivitiesPayTokensUpToTheCapOfAPeriod) {
    ASSERT_TRUE(fetch(answerOf(realPack())));
    const auto collectCoins = [](int times) {
        while (times-- > 0) Challenge::addRewardValueIndex(2, nullptr, {});
        return amount(acorn);
    };
    EXPECT_EQ(collectCoins(61), 60);
    moveBy(-day);
    EXPECT_EQ(collectCoins(1), 60);
    moveBy(day + 3600);
    EXPECT_EQ(collectCoins(2), 62);
}

TEST_F(ChallengeTest, AnEarnedDragonIsMarkedBeforeItsTokensAreSpent) {
    ASSERT_TRUE(fetch(answerOf(realPack())));
    Challenge& challenge = *ChallengeData::objectAt(0);
    ComponentProgress progress(challenge);
    for (const DBChallengeUnit* unit : challenge.unitsOf(challenge.components[0].challenge_component_id)) {
        EXPECT_FALSE(progress.hasDragonToClaim());
        ASSERT_TRUE(Trade::grant(unit->unit_type, unit->value));
    }
    EXPECT_TRUE(progress.hasDragonToClaim());
    EXPECT_EQ(amount(acorn), 10);
    EXPECT_EQ(progress.loadComponentIndex(), 1);
    EXPECT_TRUE(progress.hasDragonToClaim());
    challenge.components[0].component_status = DBChallengeComponent::rewarded;
    EXPECT_FALSE(progress.hasDragonToClaim());
}

TEST_F(ChallengeTest, AWindowCountsLocalDaysAcrossSummerTimeAndNewYear) {
    setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);  // summer time in 2027: 28 March to 31 October
    tzset();
    DBChallenge row = DBChallenge::create();
    row.time_start = "10-20";
    row.time_end = "03-29";
    row.c5 = "1,7";
    const struct {
        int month, dayOfMonth, hour, daysLeft, hoursLeft;
        bool isItsWeekday;
    } cases[] = {{1, 1, 0, 87, 88 * 24 - 1, false}, {3, 27, 23, 2, 48, false},
                 {3, 28, 0, 1, 47, true},           {3, 28, 23, 1, 25, true},
                 {3, 29, 0, 0, 24, true},           {3, 30, 0, -1, 0, false},
                 {10, 19, 23, -1, 0, false},        {10, 20, 0, 161, 162 * 24, false},
                 {10, 31, 23, 150, 150 * 24, true}, {12, 31, 23, 89, 89 * 24, false}};
    for (const auto& each : cases) {
        std::tm date = engine::WallClock::localDate();
        date.tm_mon = each.month - 1;
        date.tm_mday = each.dayOfMonth;
        date.tm_hour = each.hour;
        date.tm_min = date.tm_sec = 0;
        moveBy(static_cast<double>(engine::WallClock::secondsOf(date) - engine::WallClock::now()));
        SCOPED_TRACE(getCurrentTimeStr());
        EXPECT_EQ(ChallengeWindow::daysLeft(row).value_or(-1), each.daysLeft);
        EXPECT_NEAR(ChallengeWindow::secondsLeft(row), each.hoursLeft * 3600, 60);
        EXPECT_EQ(ChallengeWindow::isItsWeekday(row), each.isItsWeekday);
    }
}

TEST_F(ChallengeTest, RequirementsAdmitTheRightDragons) {
    ProductData dragon;
    dragon.productInfo = DBProductInfo::create(3003);  // a fire dragon with three stars
    dragon.myProduct.my_level = 9;
    const std::pair<const char*, bool> cases[] = {{"0", true},        {"1-2", true},       {"1-2,4", false},
                                                  {"1-4;1-2", true},  {"2-0;3-0", true},   {"3-1,4", false},
                                                  {"3-;5;7-1", true}, {"3-2;4-10", false}, {"4-9", true}};
    for (const auto& [text, admitted] : cases)
        EXPECT_EQ(FightRequirement::allMet(FightRequirement::listOf(text), dragon), admitted) << text;
}

TEST_F(ChallengeTest, SummonsFollowTheirChances) {
    const auto percentages = [](const std::vector<int>& kinds) {
        constexpr int draws = 20000;
        std::map<int, double> shares;
        for (int i = 0; i < draws; ++i) shares[*Challenge9Summon::randomKind(kinds)] += 100.0 / draws;
        return shares;
    };
    const std::map<int, double> ofEachStar{{2807, 35}, {2813, 30}, {3018, 20}, {5933, 10}, {5928, 5}};
    for (const auto& [kind, share] : percentages({2807, 2813, 3018, 5933, 5928}))
        EXPECT_NEAR(share, ofEachStar.at(kind), 1) << kind;
    EXPECT_NEAR(percentages({2813, 5933})[2813], 35 + 30 + 2.5, 1);
    EXPECT_FALSE(Challenge9Summon::randomKind({}));
}

TEST_F(ChallengeTest, ATournamentEndsWithItsPeriodButOnlyOnce) {
    game().currentUser->level = 12;
    for (const int group : {0, 2}) EXPECT_FALSE(Tournaments::checkGroupTimer(group));
    Tournaments::sharedManager()->colosseumStageFinishOfGroup(0);
    moveBy(-day);
    EXPECT_EQ(Tournaments::secondsLeft(0), 3 * day);
    moveBy(3 * day);
    for (const int group : {0, 2}) EXPECT_FALSE(Tournaments::checkGroupTimer(group));
    EXPECT_EQ(Tournaments::secondsLeft(2), 5 * day) << "runs although the player may not play it";
    EXPECT_EQ(Tournaments::getCompletedStagesOfGroup(0), 1);
    moveBy(30 * day);
    EXPECT_TRUE(Tournaments::checkGroupTimer(0));
    EXPECT_FALSE(Tournaments::checkGroupTimer(0));
    EXPECT_EQ(Tournaments::serialOfGroup(0), 2);
    EXPECT_EQ(Tournaments::getCompletedStagesOfGroup(0), 0);
}

}  // namespace
