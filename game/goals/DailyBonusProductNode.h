// The welcome gifts: one on each of seven days, three of them dragons. The days begin when they are first asked for, and
// never come again. Their state stands in the settings.
#pragma once

class DailyBonusProductNode {
public:
    static constexpr int dayCount = 7;

    static int calculateDay();  // from 0; it goes on counting after the last
    static int endOfDay(int day);
    static bool isDailyBonusProductCycleActive() { return calculateDay() < dayCount; }
    static bool isTodaysProductCollected() { return isTodaysProductCollectedofDay(calculateDay()); }
    static bool isDailyBonusProductLoaded() {
        return isDailyBonusProductCycleActive() && !isTodaysProductCollected();
    }

    // A day's gift is taken on its day; a dragon can also be bought on another.
    static bool isTodaysProductCollectedofDay(int day);
    static void collectedDailyBonus(int day);
    static bool isPurchashedOfDay(int day);
    static void savePurchaseBonus(int day);

    static void showBonusMenu();  // the HUD's button; hidden once the days are over
    static void bonusMenuCallBack();
};
