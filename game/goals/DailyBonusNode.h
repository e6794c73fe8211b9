// The daily streak: a reward for each consecutive day. A day can be claimed for 24 hours. After a missed day
// the streak restarts, but its days still begin at the same hour. Stored in the settings.
#pragma once

class DailyBonusNode {
public:
    static constexpr int collected = -99;
    // The day of the streak that can be collected now, from 0; `collected` until the next one starts.
    static int calculateDay();
    static bool isCollectedToday() { return calculateDay() < 0; }
    static bool isDailyBonusLoaded();  // whether a day can be collected and the welcome gifts are over
    static int collectedDays();
    static void collectDailyBonus();  // marks the day as collected; call it in the transaction that pays

    static void showBonusMenu();  // shows the HUD's button once the welcome gifts are over
    static void loadBonusNode();  // opens the panel of the streak or of the welcome gifts

    // For the server: the day on which a daily bonus was last collected, counted from 1 since the player's
    // first day; 0 before.
    static int getDailyBonusCollectDayNumber();
    static void setDailyBonusCollectDayNumber();
};
