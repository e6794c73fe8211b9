#include "game/goals/DailyBonusProductPanel.h"

#include <algorithm>

#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/goals/DailyBonusNode.h"
#include "game/goals/DailyBonusProductNode.h"
#include "game/goals/GoalWidgets.h"
#include "game/ui/AlertView.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/DragonPictures.h"

using namespace GoalWidgets;

namespace {

using WelcomeGifts = DailyBonusProductNode;

constexpr struct {
    DailyGift gift;
    int price;            // in gems, before its day; later it is `missedPrice`
    const char* picture;  // replaces the resource's own picture if `keepsSecrets`
    Vec2 place;
} days[WelcomeGifts::dayCount] = {
    {{ResourceId::bucks, 10}, 0, "daily-bonus-item-gem.png", {-222, 244}},
    {DailyGift::dragon(dailyBonusProductIds[0]), 200, nullptr, {-74, 244}},
    {{ResourceId::foods, 500}, 0, nullptr, {74, 244}},
    {DailyGift::dragon(dailyBonusProductIds[1]), 500, nullptr, {222, 244}},
    {{ResourceId::bucks, 30}, 0, "daily-bonus-item-boxgem.png", {-148, 2}},
    {{ResourceId::foods, 1000}, 0, "daily-bonus-item-food.png", {0, 2}},
    {DailyGift::dragon(dailyBonusProductIds[2]), 1000, nullptr, {148, 2}},
};
constexpr int lastDay = WelcomeGifts::dayCount - 1, missedPrice = 100, secretType = 2, wavingAnimation = 3;
constexpr float stripY = 130, stripHeight = 510;
constexpr Vec2 giftPlace{0, -226}, buttonPlace{0, -412};
constexpr TextPlace giftLine{{0, -332}, 30, {540, 0}};
constexpr float giftWidth = 84, eggWidth = 66, dragonScale = 0.5f, framedScale = 1.6f;
constexpr Vec2 giftFoot{0, -38};
// Relative to the middle of a cell.
constexpr Vec2 iconPlace{0, 14};
constexpr TextPlace dayTitle{{0, 104}, 24, {124, 0}}, amountText{{0, -54}, 32, {124, 0}},
    nameText{amountText.at, 20, {116, 46}}, offerHint{{0, 66}, 18, {112, 0}},
    missedText{iconPlace, 22, {124, 0}};
constexpr Size missedPlate{150, 40};
constexpr PicturePlace videoIcon{{0, -18}, 34};
constexpr float offerScale = 0.42f, offerTextSize = 56;
constexpr Color4B todayInk{255, 235, 90}, missedInk{255, 130, 110};

}  // namespace

bool DailyBonusProductPanel::init() {
    currentDay = WelcomeGifts::calculateDay() % WelcomeGifts::dayCount;
    keepsSecrets = TagManager::getDailyBonusPanelType() == secretType || GameApplication::isTestMode();
    if (!initWithTitle(localized("Daily Bonus: Day %@", currentDay + 1), "DailyBonusProductPanel",
                       "dailyBonusProduct"))
        return false;
    loadSmallBack(stripY, stripHeight);
    for (int day = 0; day < WelcomeGifts::dayCount; ++day) loadDayCell(day);
    if (WelcomeGifts::isTodaysProductCollectedofDay(currentDay))
        loadTomorrowBonus();
    else
        loadTodaysBonus();
    return true;
}

// --- the days ---

void DailyBonusProductPanel::loadDayCell(int day) {
    DesignCanvas& cell = addDayCell(day, days[day].place);
    const DailyGift gift = days[day].gift;
    Label* title = cell.text(localized("Day %@", day + 1), dayTitle);
    if (day == currentDay) title->setTextColor(todayInk);
    addGift(DesignCanvas::within(cell, iconPlace), day);

    const bool isTaken = WelcomeGifts::isTodaysProductCollectedofDay(day),
               isBought = WelcomeGifts::isPurchashedOfDay(day);
    const bool isMissed = day < currentDay && !isTaken && !isBought;
    if (day <= currentDay && (isTaken || (isBought && day != currentDay))) addReceivedMark(cell);
    if (isMissed) {
        addDarkStrip(cell, missedText.at, missedPlate);
        cell.text("Missed it", missedText)->setTextColor(missedInk);
    }

    const bool isOffered = gift.isDragon() ? day != currentDay && !isTaken && !isBought
                                           : isMissed && TagManager::getDailyBonusCollectByAdsEnable() != 0 &&
                                                 RewardedVideo::isReady();
    if (isOffered)
        loadOffer(cell, day);
    else if (gift.isDragon())
        cell.text(describe(gift), nameText);
    else
        cell.text(keepsSecrets && day > currentDay ? "?" : getStringFromValue(gift.amount), amountText);
}

// Offers the dragon for gems, or the missed resource for a video.
void DailyBonusProductPanel::loadOffer(DesignCanvas& cell, int day) {
    ButtonLook look{.name = "get-day-" + std::to_string(day + 1),
                    .picture = imagesButtonPath + "btn-breed-instant-back.png",
                    .titleSize = offerTextSize,
                    .at = amountText.at,
                    .scale = offerScale};
    if (days[day].gift.isDragon()) {
        addPriceButton(cell, look, {ResourceId::bucks, getBuyCostWithIndex(day)},
                       [this, day] { buyProductWithIndex(day); });
        cell.text("Get it now", offerHint);
        return;
    }
    look.title = "Get Now";
    addButton(cell, look, [this, day] {
        RewardedVideo::show(
            this, {.source = "DailyBonusProductPanel", .otherwise = RewardedVideo::Otherwise::nothing},
            [this, day] { takeGift(day, false); });
    });
    cell.picture(admobPath + "btn-ads-watch-icon.png", videoIcon)->setZ(look.z);
}

bool DailyBonusProductPanel::showsEgg(int day) const {
    return days[day].gift.isDragon() && keepsSecrets && day != lastDay;
}

std::string DailyBonusProductPanel::getNameOfImageResource(int day) const {
    if (showsEgg(day)) return DragonPictures::eggImageName(days[day].gift.amount);
    if (keepsSecrets && days[day].picture) return storeDailyBonusPath + days[day].picture;
    return pictureOf(days[day].gift.resource);
}

void DailyBonusProductPanel::addGift(DesignCanvas& canvas, int day) const {
    const bool isPast = day < currentDay;
    if (days[day].gift.isDragon() && !showsEgg(day))
        addDragon(canvas, days[day].gift.amount, wavingAnimation, giftFoot, dragonScale, isPast);
    else
        addDayPicture(canvas, getNameOfImageResource(day), {{}, showsEgg(day) ? eggWidth : giftWidth},
                      isPast);
}

void DailyBonusProductPanel::loadFramedGift(int day) {
    addTurningLight(*stage, storeDailyBonusPath + "daily-frame.png", {giftPlace});
    DesignCanvas& gift = DesignCanvas::within(*stage, giftPlace);
    gift.setScale(framedScale);
    addGift(gift, day);
    stage->picture(storeDailyBonusPath + "line.png", {giftLine.at});
}

void DailyBonusProductPanel::loadTodaysBonus() {
    loadFramedGift(currentDay);
    stage->text(localized("Collect %@!", describe(days[currentDay].gift)), giftLine)->setTextColor(todayInk);
    addCollectButton(buttonPlace);
}

void DailyBonusProductPanel::loadTomorrowBonus() {
    if (!keepsSecrets) addOkButton(buttonPlace);
    if (currentDay == lastDay) return;
    loadFramedGift(currentDay + 1);
    if (const int kind = days[currentDay + 1].gift.amount; showsEgg(currentDay + 1))
        PLOMFirebaseManager::sendAnalyticsEvent("gaeDailyBonusEggCrash", std::to_string(secretType),
                                                std::to_string(kind), kind);

    CountdownLabel* line = CountdownLabel::create(giftLine.size, [](int seconds) {
        return localized("Collect after: %@", getClockTimeString(seconds));
    });
    stage->text(line, giftLine)->runUntil(WelcomeGifts::endOfDay(currentDay), [this] {
        close();
        WelcomeGifts::bonusMenuCallBack();
    });
}

// --- taking and buying ---

// Gives the gift of the displayed day, even if the next day has started meanwhile.
void DailyBonusProductPanel::collectBonusCollected(bool isDoubled) {
    takeGift(currentDay, isDoubled);
}

void DailyBonusProductPanel::takeGift(int day, bool isDoubled) {
    give(isDoubled ? days[day].gift.doubled() : days[day].gift, [this, day] {
        if (WelcomeGifts::isTodaysProductCollectedofDay(day)) return false;
        if (day == currentDay) DailyBonusNode::setDailyBonusCollectDayNumber();
        WelcomeGifts::collectedDailyBonus(day);
        return true;
    });
}

// A dragon never costs more here than in the market.
int DailyBonusProductPanel::getBuyCostWithIndex(int day) const {
    const int price = day < currentDay ? missedPrice : days[day].price,
              marketPrice = Resources::getAmountResource(DBProductInfo::create(days[day].gift.amount).price,
                                                         ResourceId::bucks);
    return marketPrice > 0 ? std::min(price, marketPrice) : price;
}

void DailyBonusProductPanel::buyProductWithIndex(int day) {
    if (day != currentDay && day == WelcomeGifts::calculateDay()) {  // its day has started, so it is free now
        close();
        return showOnHud(create(), hudZ);
    }
    const int price = getBuyCostWithIndex(day);
    if (Resources::sharedManager()->amountOfResource(ResourceId::bucks) < price) {
        showAlert("Can't buy???", "Not Enough Resources.");
        return;
    }
    const bool isBought =
        Trade::pay(ResourceId::bucks, price, {"DailyBonusProduct", "0", "gaeBucksSpend"}, [day] {
            WelcomeGifts::savePurchaseBonus(day);
            return RewardQueue::give({.dragons = {days[day].gift.amount}});
        });
    if (isBought) close();
}
