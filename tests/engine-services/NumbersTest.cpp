#include "engine/core/Numbers.h"

#include <gtest/gtest.h>

#include <cfloat>
#include <climits>

using namespace engine;

TEST(Numbers, ReadIntegersFromAnyText) {
    const struct {
        const char* text;
        int number;
    } cases[] = {{"12", 12},
                 {" \t-7 coins", -7},
                 {"+5", 5},
                 {"3.9", 3},
                 {"0012", 12},
                 {"", -1},
                 {"coins", -1},
                 {"-", -1},
                 {"+-5", -1},
                 {"0x10", 0},
                 {"2147483648", INT_MAX},
                 {"-99999999999999999999", INT_MIN}};
    for (const auto& [text, number] : cases) EXPECT_EQ(toInt(text, -1), number) << '"' << text << '"';
    EXPECT_EQ(toInt64("5000000000"), 5000000000);
    EXPECT_EQ(toInt(std::string_view("12345").substr(0, 2)), 12) << "must stop at the end of the view";
}

TEST(Numbers, ReadRealNumbersFromAnyText) {
    const struct {
        const char* text;
        float number;
    } cases[] = {{"1.5", 1.5f},      {" -.25s", -.25f},   {"2e3", 2000}, {"1,5", 1},
                 {"nan", -1},        {"inf", -1},         {"-inf", -1},  {"", -1},
                 {"1e999", FLT_MAX}, {"-1e50", -FLT_MAX}, {"1e-999", 0}, {"5.", 5}};
    for (const auto& [text, number] : cases) EXPECT_EQ(toFloat(text, -1), number) << '"' << text << '"';
}

TEST(Numbers, SplitLists) {
    using List = std::vector<double>;
    EXPECT_EQ(splitNumbers("{{1,2},{3.5,-4}}", "{,}"), (List{1, 2, 3.5, -4}));
    EXPECT_EQ(splitNumbers("1766732800;x;;7", ";"), (List{1766732800, 0, 7}));
    EXPECT_EQ(splitNumbers("", ","), List{});
}
