#include "game/goals/DailyBonusNode.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "game/activities/MiniGamePanel.h"
#include "game/app/SessionTime.h"
#include "game/app/SettingKeys.h"
#include "game/app/Times.h"
#include "game/data/StartStamp.h"
#include "game/data/Trade.h"
#include "game/goals/DailyBonusButton.h"
#include "game/goals/DailyBonusNodePanel.h"
#include "game/goals/DailyBonusProductNode.h"
#include "game/goals/DailyBonusProductPanel.h"

namespace {

constexpr const char *streakStartKey = "daily_bonus_first_time", *collectedDaysKey = "daily_bonus_day_number";

}  // namespace

int DailyBonusNode::calculateDay() {
    const int streakStart = startStampOrNow(streakStartKey, monthAhead), nextDay = collectedDays();
    const int today = secondsSince(streakStart) / daySeconds;
    if (secondsUntil(streakStart) > 0 || today < nextDay) return collected;
    if (today == nextDay) return nextDay;
    const bool isRestarted = Trade::write([&] {
        Settings::setInt(streakStartKey, stampAfter(streakStart, today * daySeconds));
        Settings::setInt(collectedDaysKey, 0);
    });
    return isRestarted ? 0 : collected;
}

bool DailyBonusNode::isDailyBonusLoaded() {
    return !isCollectedToday() && !DailyBonusProductNode::isDailyBonusProductCycleActive();
}

int DailyBonusNode::collectedDays() {
    return Settings::getInt(collectedDaysKey);
}

void DailyBonusNode::collectDailyBonus() {
    Settings::setInt(collectedDaysKey, collectedDays() + 1);
}

void DailyBonusNode::showBonusMenu() {
    const bool isOpen = !isCollectedToday();
    if (DailyBonusProductNode::isDailyBonusProductCycleActive()) return;
    DailyBonusButton::show(isOpen, MiniGamePanel::canCollectGifts(), [] {
        playSound("click.mp3");
        loadStorePanel(Panel::activities);
    });
}

void DailyBonusNode::loadBonusNode() {
    // If the clock was ahead when the streak started, the welcome gifts may be active again. Then they have
    // priority.
    if (DailyBonusProductNode::isDailyBonusProductCycleActive())
        showOnHud(DailyBonusProductPanel::create(), DailyGiftPanel::hudZ);
    else
        showOnHud(DailyBonusNodePanel::create(), DailyGiftPanel::hudZ);
}

int DailyBonusNode::getDailyBonusCollectDayNumber() {
    return Settings::getInt(giftDayKey);
}

void DailyBonusNode::setDailyBonusCollectDayNumber() {
    const int days = secondsSince(firstPlayStamp()) / daySeconds;
    Settings::setInt(giftDayKey, days + 1);
}
