// The welcome gifts: one on each of seven days, three of them dragons. The first day starts with the first
// call of any function; the gifts don't repeat. Stored in the settings.
#pragma once

class DailyBonusProductNode {
public:
    static constexpr int dayCount = 7;

    static int calculateDay();     // from 0; continues to count after the last day
    static int endOfDay(int day);  // the time at which this day ends
    static bool isDailyBonusProductCycleActive() { return calculateDay() < dayCount; }
    static bool isTodaysProductCollected() { return isTodaysProductCollectedofDay(calculateDay()); }
    static bool isDailyBonusProductLoaded() {
        return isDailyBonusProductCycleActive() && !isTodaysProductCollected();
    }

    // A gift is free on its day. On other days dragons can be bought, and missed resources cost a video.
    static bool isTodaysProductCollectedofDay(int day);
    static void collectedDailyBonus(int day);
    static bool isPurchashedOfDay(int day);
    static void savePurchaseBonus(int day);

    static void showBonusMenu();  // shows the HUD's button, or hides it after the seven days
    static void bonusMenuCallBack();
};
