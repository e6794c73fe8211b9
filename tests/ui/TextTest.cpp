#include <gtest/gtest.h>

#include "engine/app/Application.h"
#include "engine/files/Files.h"
#include "game/app/LocalizationManager.h"
#include "game/app/NotificationTable.h"
#include "game/ui/NumberTexts.h"

namespace {

TEST(TextTest, AmountsAndTimes) {
    using N = NumberTexts;
    const std::pair<std::string, std::string> cases[] = {
        {N::getStringFromValue(9'999), "9999"},
        {N::getStringFromValue(10'000), "10 K"},
        {N::getStringFromValue(9'999'999), "9999 K"},
        {N::getStringFromValue(10'000'000), "10 M"},
        {N::getStringFromValue(10'000'000'000), "10 B"},
        {N::getStringFromValue(-12'345), "-12345"},
        {N::getStringCommaFormated(999), "999"},
        {N::getStringCommaFormated(1'234'567), "1,234,567"},
        {N::getStringCommaFormatedBD(123'456), "1,23,456"},
        {N::getStringCommaFormatedBD(12'345'678), "1,23,45,678"},
        {N::percentage(0), "0%"},
        {N::percentage(75), "75.0%"},
        {N::getClockTimeString(3'599), "00:59:59"},
        {N::getClockTimeString(360'000), "100:00:00"},
        {N::getClockTimeStringWithDay(86'461), "01:00:01:01"},
        {N::getTimeString(3'600), "1h0s"},
        {N::getTimeString(7'325), "2h2m5s"},
        {N::getProgressTimeString(100'000), "1d 3h"},
        {N::getProgressTimeString(59), "59s"},
    };
    for (const auto& [text, expected] : cases) EXPECT_EQ(text, expected);
    for (const auto& [duration, seconds] :
         {std::pair{"1d  2h", 93'600}, {"2m 3s", 123}, {"10", 0}, {"5x", 0}, {"", 0}})
        EXPECT_EQ(N::getTotalTime(duration), seconds) << duration;
}

// Germans would read a comma before three digits as a decimal separator.
TEST(TextTest, NumbersAreSeparatedAsInTheLanguage) {
    engine::Application::setDevice({.language = "de"});
    engine::Files::setAssetRoot(ASSET_ROOT);
    EXPECT_EQ(NumberTexts::getStringCommaFormated(1'234'567), "1.234.567");
    EXPECT_EQ(NumberTexts::getStringCommaFormatedBD(1'234'567), "1.234.567");
    EXPECT_EQ(NumberTexts::percentage(5.56), "5,6%");
}

// The English word for the game's creatures replaces nothing in a translation.
TEST(TextTest, TranslationsKeepTheirOwnWordForDragons) {
    engine::Application::setDevice({.language = "es"});
    engine::Files::setAssetRoot(ASSET_ROOT);
    EXPECT_NE(notificationText(20000).find("Tus dragones tienen hambre"), std::string::npos);
}

TEST(TextTest, ValuesTakeTheirPlacesInOrder) {
    EXPECT_EQ(localized("%@ of %@", "%@", 7), "%@ of 7");
    EXPECT_EQ(localized("No place", 7), "No place");
}

}  // namespace
