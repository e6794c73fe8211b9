#include "game/goals/DailyBonusNodePanel.h"

#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/data/DBMyProduct.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Resources.h"
#include "game/goals/DailyBonusNode.h"
#include "game/goals/GoalWidgets.h"

using namespace GoalWidgets;

namespace {

constexpr int foodOfDay[] = {250, 300, 500, 600}, dayCount = 5, gemsInsteadOfDragon = 5,
              standingAnimation = 2;
constexpr TextPlace slogan{{0, 322}, 26, {600, 0}}, giftLine{{0, -250}, 34, {560, 0}};
constexpr Vec2 middleCell{0, 205}, giftFoot{0, -160}, buttonPlace{0, -350};
constexpr float stripY = 226, stripHeight = 270, cellStep = 123, cellScale = 0.86f, dragonScale = 1.2f;
constexpr PicturePlace light{{0, -70}, 330}, giftIcon{light.at, 130};
// Relative to the middle of a cell.
constexpr PicturePlace cellIcon{{0, 22}, 74};
constexpr Vec2 cellFoot{0, -22};
constexpr float cellDragonScale = 0.55f;
constexpr TextPlace cellAmount{{0, -52}, 32, {110, 0}}, cellName{{0, -49}, 23.5f, {118, 56}};
constexpr Color4B lineInk{255, 235, 90};
// The setting contains the dragon kind that the player got on his latest fifth day; 0 if he got gems.
constexpr const char* givenDragonKey = "daily_bonus_streak_dragon";

DailyGift giftOf(int day) {
    if (day < std::ssize(foodOfDay)) return {ResourceId::foods, foodOfDay[day]};
    DailyGift gift{ResourceId::bucks, gemsInsteadOfDragon};
    for (const int kind : dailyBonusProductIds)  // the last one that the player doesn't own
        if (DBMyProduct::totalProductNumber(kind) < 1) gift = DailyGift::dragon(kind);
    return gift;
}

// Once the fifth day's dragon is given, giftOf returns the next one, so this returns the stored one.
DailyGift givenGiftOf(int day) {
    const int kind = Settings::getInt(givenDragonKey, -1);
    if (day < std::ssize(foodOfDay) || kind < 0) return giftOf(day);
    return kind == 0 ? DailyGift{ResourceId::bucks, gemsInsteadOfDragon} : DailyGift::dragon(kind);
}

}  // namespace

bool DailyBonusNodePanel::init() {
    if (!initWithTitle("Daily Bonus", "DailyBonusNodePanel", "dailyBonus")) return false;
    const int day = DailyBonusNode::calculateDay();
    const bool isCollected = day < 0;
    currentDay = std::max(0, isCollected ? DailyBonusNode::collectedDays() - 1 : day) % dayCount;
    loadGiftList(isCollected);
    loadTodaysBonus(isCollected);
    if (isCollected)
        addOkButton(buttonPlace);
    else
        addCollectButton(buttonPlace);
    return true;
}

void DailyBonusNodePanel::loadGiftList(bool isCollected) {
    loadSmallBack(stripY, stripHeight);
    stage->text("Better Bonuses Each Consecutive Day You Play!", slogan);
    for (int day = 0; day < dayCount; ++day) {
        const int fromMiddle = day - dayCount / 2;
        DesignCanvas& cell = addDayCell(day, middleCell + Vec2{cellStep * static_cast<float>(fromMiddle), 0});
        cell.setScale(cellScale);
        const DailyGift gift = isCollected && day == currentDay ? givenGiftOf(day) : giftOf(day);
        if (gift.isDragon()) {
            addDragon(cell, gift.amount, standingAnimation, cellFoot, cellDragonScale, false);
            cell.text(describe(gift), cellName);
        } else {
            addDayPicture(cell, pictureOf(gift.resource), cellIcon, day < currentDay);
            cell.text(getStringFromValue(gift.amount), cellAmount);
        }
        if (day == currentDay && isCollected) addReceivedMark(cell);
    }
}

void DailyBonusNodePanel::loadTodaysBonus(bool isCollected) {
    addTurningLight(*stage, storeDailyBonusPath + "daily-frame.png", light);
    const DailyGift gift = isCollected ? givenGiftOf(currentDay) : giftOf(currentDay);
    if (gift.isDragon())
        addDragon(*stage, gift.amount, standingAnimation, giftFoot, dragonScale, false);
    else
        stage->picture(pictureOf(gift.resource), giftIcon);
    const char* line = isCollected ? "You got %@!" : gift.isDragon() ? "Collect %@!" : "Collect %@";
    stage->picture(storeDailyBonusPath + "line.png", {giftLine.at});
    stage->text(localized(line, describe(gift)), giftLine)->setTextColor(lineInk);
}

void DailyBonusNodePanel::collectBonusCollected(bool isDoubled) {
    const DailyGift gift = giftOf(currentDay);
    give(isDoubled ? gift.doubled() : gift, [this, gift] {
        if (DailyBonusNode::isCollectedToday()) return false;
        if (currentDay == dayCount - 1) Settings::setInt(givenDragonKey, gift.isDragon() ? gift.amount : 0);
        DailyBonusNode::setDailyBonusCollectDayNumber();
        DailyBonusNode::collectDailyBonus();
        return true;
    });
}
