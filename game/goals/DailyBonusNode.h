// The daily streak: a reward for each day in a row. A day is open for 24 hours; one that is missed starts the streak anew,
// at the same hour. Its state stands in the settings.
#pragma once

class DailyBonusNode {
public:
    static constexpr int collected = -99;
    // The day of the streak that can be collected now, from 0; `collected` until the next one opens.
    static int calculateDay();
    static bool isCollectedToday() { return calculateDay() < 0; }
    static bool isDailyBonusLoaded();  // a day is open, and the dragon gifts are over
    static int collectedDays();
    static void collectDailyBonus();  // marks the open day; among the writes that pay it

    static void showBonusMenu();  // the HUD's button, once the dragon gifts are over
    static void loadBonusNode();  // opens the panel of the streak or of the dragon gifts

    // The day of play, from 1, on which a daily bonus was last collected; 0 before. For the server.
    static int getDailyBonusCollectDayNumber();
    static void setDailyBonusCollectDayNumber();
};
