// Posting to the engine thread, the clock, random numbers and the log.
#include <gtest/gtest.h>

#include <algorithm>
#include <set>
#include <thread>

#include "engine/core/Clock.h"
#include "engine/core/EngineThread.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Worker.h"

using namespace engine;

TEST(EngineThread, RunsInOrderAndLeavesNewOnesForTheNextFrame) {
    std::string order;
    runOnEngineThread([&] {
        order += 'a';
        runOnEngineThread([&] { order += 'c'; });
        runPostedFunctions();  // a nested call runs the functions that are waiting at that moment
        order += 'd';
    });
    runOnEngineThread([&] { order += 'b'; });
    EXPECT_EQ(order, "") << "never inside the call";
    runPostedFunctions();
    EXPECT_EQ(order, "abcd");

    runOnEngineThread([&] {
        order = "1";
        runOnEngineThread([&] { order += '2'; });
    });
    runPostedFunctions();
    EXPECT_EQ(order, "1");
    runPostedFunctions();
    EXPECT_EQ(order, "12");
}

TEST(EngineThread, DropsTheRestWhenClearedInsideAPostedFunction) {
    int runs = 0;
    runOnEngineThread([&] {
        ++runs;
        clearPostedFunctions();
    });
    runOnEngineThread([&] { ++runs; });
    runPostedFunctions();
    runPostedFunctions();
    EXPECT_EQ(runs, 1);
}

TEST(EngineThread, KeepsTheOrderOfEachThread) {
    std::vector<int> seen;
    std::vector<std::thread> threads;
    for (int thread = 0; thread < 4; ++thread) {
        threads.emplace_back([&seen, thread] {
            for (int i = 0; i < 500; ++i)
                runOnEngineThread([&seen, thread, i] { seen.push_back(thread * 1000 + i); });
        });
    }
    while (seen.size() < 1000) runPostedFunctions();
    for (std::thread& thread : threads) thread.join();
    runPostedFunctions();
    ASSERT_EQ(seen.size(), 2000u);
    for (int thread = 0; thread < 4; ++thread) {
        int next = thread * 1000;
        for (const int entry : seen) {
            if (entry / 1000 != thread) continue;
            EXPECT_EQ(entry, next++);
        }
    }
}

TEST(Worker, FinishesAllBeforeItEnds) {
    std::string order;
    {
        Worker worker;
        for (const char letter : {'a', 'b', 'c'}) worker.run([&order, letter] { order += letter; });
        worker.waitForAll();
        EXPECT_EQ(order, "abc");
        worker.run([&order] { order += 'd'; });
    }
    EXPECT_EQ(order, "abcd");
}

TEST(WallClock, MovesOnlyWithTheFramesWhileOwned) {
    WallClock::advanceFrame(5);
    EXPECT_NEAR(WallClock::preciseNow(), static_cast<double>(std::time(nullptr)), 2);

    WallClock::takeControl(1000.75);
    EXPECT_EQ(WallClock::now(), 1000);
    WallClock::advanceFrame(0.5);
    EXPECT_EQ(WallClock::now(), 1001);
    WallClock::moveBy(86400);
    EXPECT_DOUBLE_EQ(WallClock::preciseNow(), 87401.25);

    WallClock::release();
    EXPECT_NEAR(WallClock::preciseNow(), static_cast<double>(std::time(nullptr)), 2);
}

TEST(WallClock, ConvertsLocalDatesBothWays) {
    // A day in winter and one in summer, so that places with summer time are tested too.
    for (const std::int64_t seconds : {1766732867LL, 1751025600LL}) {
        std::tm date = WallClock::localDate(seconds);
        EXPECT_EQ(date.tm_year, 125);
        EXPECT_EQ(WallClock::secondsOf(date), seconds);
        date.tm_isdst = 0;
        EXPECT_EQ(WallClock::secondsOf(date), seconds)
            << "the calendar decides on summer time, not the record";
    }
}

TEST(Random, RepeatsItselfWhenSeeded) {
    const auto someNumbers = [] {
        return std::tuple(Random::system(), Random::between(1, 1000000), Random::real(0, 1),
                          Random::system());
    };
    Random::seed(7);
    const auto first = someNumbers();
    Random::seed(7);
    EXPECT_EQ(someNumbers(), first);
    Random::release();
    EXPECT_NE(someNumbers(), first);
}

TEST(Random, KeepsItsBounds) {
    Random::seed(1);
    std::set<int> seen;
    for (int i = 0; i < 1000; ++i) seen.insert(Random::between(-2, 2));
    EXPECT_EQ(seen, (std::set<int>{-2, -1, 0, 1, 2}));
    EXPECT_EQ(Random::between(5, 5), 5);
    // The whole range of 32 bits is a range too.
    bool negative = false, positive = false;
    for (int i = 0; i < 100; ++i) (Random::between(INT32_MIN, INT32_MAX) < 0 ? negative : positive) = true;
    EXPECT_TRUE(negative && positive);
    for (int i = 0; i < 100000; ++i) {
        const float number =
            Random::real(16777215, 16777216);  // adjacent numbers, and the upper one is excluded
        ASSERT_EQ(number, 16777215);
    }
    Random::release();
}

TEST(Log, FillsInPiecesAndLogsAKeyOnce) {
    std::vector<std::string> lines;
    setLogOutput([&](const std::string& line) { lines.push_back(line); });
    logLine("{} of {}", 3, std::string("{}"), "left", true);
    logOnce("Log test", "once");
    logOnce("Log test", "once");
    setLogOutput({});
    EXPECT_EQ(lines, (std::vector<std::string>{"3 of {} left true", "once"}));
}
