#include <gtest/gtest.h>

#include "engine/core/Clock.h"
#include "game/app/Constants.h"
#include "game/app/GemPrice.h"
#include "game/app/Texts.h"
#include "game/app/Times.h"

using Pieces = std::vector<std::string>;

TEST(Texts, SplitAtAnyDelimiter) {
    const struct {
        const char *text, *delimiters;
        Pieces pieces;
    } cases[] = {
        {"a,,b", ",", {"a", "", "b"}},
        {",a", ",", {"", "a"}},
        {"a,b,", ",", {"a", "b"}},
        {"", ",", {}},
        {";", ";", {""}},
        {"1, 2", ", ", {"1", "", "2"}},
        {"a,b", "", {"a,b"}},
    };
    for (const auto& each : cases) {
        EXPECT_EQ(componentsSeparatedByString(each.text, each.delimiters), each.pieces) << each.text;
    }
}

TEST(Texts, SplitAtWord) {
    EXPECT_EQ(componentsSeparatedByWord("a-b-", "-"), (Pieces{"a", "b", ""}));
    EXPECT_EQ(componentsSeparatedByWord("ab", "abc"), Pieces{"ab"});
    EXPECT_EQ(componentsSeparatedByWord("", "-"), Pieces{""});
    EXPECT_EQ(componentsSeparatedByWord("ab", ""), Pieces{"ab"});
}

TEST(Texts, ReplaceAndChangeCase) {
    EXPECT_EQ(replaceAll("aaa", "a", "aa"), "aaaaaa");
    EXPECT_EQ(replaceAll("abc", "", "x"), "abc");
    EXPECT_EQ(capitalize("dRAGON fire"), "Dragon fire");
    EXPECT_EQ(capitalize("éCLAIR"), "éclair");
    EXPECT_EQ(capitalizeWord("dragon 2é"), "DRAGON 2é");
}

TEST(Texts, ConstantsJoinAndCompare) {
    EXPECT_EQ(soundPath + "a.mp3", "Replace/Sound/a.mp3");
    EXPECT_EQ("x" + soundPath, "xReplace/Sound/");
    EXPECT_EQ(std::string(soundPath), soundPath);
}

TEST(Times, CalendarRecordsBecomeSeconds) {
    const struct {
        int year, month, day;
        std::int64_t seconds;
    } cases[] = {
        {70, 0, 1, 0},
        {100, 2, 1, 951868800},
        {99, 12, 1, 946684800},    // carries into the next year
        {101, -12, 1, 946684800},  // carries into the previous year
        {138, 0, 20, 2147558400},
        {60, 0, 1, -1},
    };
    for (const auto& each : cases) {
        std::tm date = {};
        date.tm_year = each.year;
        date.tm_mon = each.month;
        date.tm_mday = each.day;
        EXPECT_EQ(getTimeFromTm(date), each.seconds) << each.year << "-" << each.month;
    }
}

TEST(Times, ReadableDatesKeepTheirDistance) {
    engine::WallClock::takeControl(1'800'000'000);
    std::tm evening = getCurrentDate();
    EXPECT_EQ(evening.tm_year, 2027);
    EXPECT_EQ(evening.tm_mon, 1);
    std::tm midnight = evening;
    midnight.tm_hour = midnight.tm_min = midnight.tm_sec = 0;
    evening.tm_hour = 23;
    evening.tm_min = evening.tm_sec = 59;
    EXPECT_EQ(getTimeFromTm(evening) - getTimeFromTm(midnight), 86399);
    engine::WallClock::release();
}

TEST(Times, StampsKeepTheirTimeAcross2038) {
    constexpr std::int64_t lastPositive = INT32_MAX;
    engine::WallClock::takeControl(lastPositive - 10);
    const int before = getTime();
    engine::WallClock::moveBy(100);
    EXPECT_EQ(timeOf(before), lastPositive - 10);
    EXPECT_EQ(timeOf(getTime()), lastPositive + 90);
    EXPECT_EQ(secondsSince(before), 100);
    EXPECT_EQ(secondsSince(nowMinus(-50)), 0) << "a clock that was set back";
    EXPECT_EQ(secondsLeftOf(3600, 0), 0) << "never is long ago";
    engine::WallClock::release();
}

TEST(Times, DaysBetweenDates) {
    EXPECT_EQ(getNumberOfDaysDifference({28, 2, 2020}, {1, 3, 2020}), 2);
    EXPECT_EQ(getNumberOfDaysDifference({28, 2, 2021}, {1, 3, 2021}), 1);
    EXPECT_EQ(getNumberOfDaysDifference({1, 1, 2021}, {31, 12, 2020}), -1);
}

TEST(GemPrice, ReplacesCoinsWithGems) {
    const struct {
        const char* price;
        int gems;
        const char* result;
    } cases[] = {
        {"1,500;2,20", 7, "3,7;2,20"}, {"1,500;3,0", 0, ""}, {"2,5", 9, "2,5"}, {"1;2,x;2,3", 1, "2,3"}};
    for (const auto& each : cases)
        EXPECT_EQ(getBucksOnlyPrice(each.price, each.gems), each.result) << each.price;
}
