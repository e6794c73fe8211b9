#include "game/goals/DailyBonusNodePanel.h"

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/data/DBMyProduct.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Resources.h"
#include "game/goals/DailyBonusNode.h"
#include "game/goals/GoalWidgets.h"

using namespace GoalWidgets;

namespace {

constexpr int foodOfDay[] = {250, 300, 500, 600}, dayCount = 5, gemsForNoDragon = 5, standing = 2;
constexpr Vec2 middleCell{0, 200}, sloganPlace{0, 325}, giftPlace{0, -70}, linePlace{0, -235},
    buttonPlace{0, -335};
constexpr float cellStep = 123, cellScale = 0.86f, stripWidth = 1.14f, lineRoom = 600, lightScale = 1.3f,
                dragonDrop = 80;
// On a cell.
constexpr Vec2 iconPlace{70, 110}, footPlace{70, 65}, amountPlace{70, 38};
constexpr Color4B lineInk{255, 235, 90};

DailyGift giftOf(int day) {
    if (day < std::ssize(foodOfDay)) return {ResourceId::foods, foodOfDay[day]};
    DailyGift gift{ResourceId::bucks, gemsForNoDragon};
    for (const int kind : dailyBonusProductIds)  // the last that he lacks
        if (DBMyProduct::totalProductNumber(kind) < 1) gift = DailyGift::dragon(kind);
    return gift;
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
    for (int day = 0; day < dayCount; ++day) {
        const int fromMiddle = day - dayCount / 2;
        Sprite& cell =
            *addDayCell(day, middleCell + Vec2{cellStep * static_cast<float>(fromMiddle), 0}, cellScale);
        const DailyGift gift = giftOf(day);
        if (gift.isDragon()) {
            addDragon(cell, gift.amount, standing, footPlace, 0.55f, false);
            addText(cell, DBProductInfo::getProductInfo(gift.amount).name, 22, amountPlace, 110);
        } else {
            addGiftPicture(cell, pictureOf(gift.resource), iconPlace, 1.4f, day < currentDay);
            addText(cell, getStringFromValue(gift.amount), 32, amountPlace, 110);
        }
        if (day == currentDay && isCollected) addReceivedMark(cell);
    }
}

void DailyBonusNodePanel::loadTodaysBonus(bool isCollected) {
    for (const Vec2 place : {sloganPlace, linePlace})
        addPicture(*stage, storeDailyBonusPath + "line.png", place)->setScale(stripWidth, 0.8f);
    addText(*stage, "Better Bonuses Each Consecutive Day You Play!", 26, sloganPlace, lineRoom);
    addTurningLight(*stage, storeDailyBonusPath + "daily-frame.png", giftPlace)->setScale(lightScale);
    const DailyGift gift = giftOf(currentDay);
    if (gift.isDragon())
        addDragon(*stage, gift.amount, standing, giftPlace - Vec2{0, dragonDrop}, 1.1f, false);
    else
        addGiftPicture(*stage, pictureOf(gift.resource), giftPlace, 2.2f, false);
    const char* line = isCollected ? "You got %@!" : gift.isDragon() ? "Collect %@!" : "Collect %@";
    addText(*stage, localized(line, describe(gift)), 34, linePlace, lineRoom)->setTextColor(lineInk);
}

void DailyBonusNodePanel::collectBonusCollected(bool isDoubled) {
    const DailyGift gift = giftOf(currentDay);
    give(isDoubled ? gift.doubled() : gift, [] {
        if (DailyBonusNode::isCollectedToday()) return false;
        DailyBonusNode::setDailyBonusCollectDayNumber();
        DailyBonusNode::collectDailyBonus();
        return true;
    });
}
