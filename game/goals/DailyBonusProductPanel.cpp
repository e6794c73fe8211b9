#include "game/goals/DailyBonusProductPanel.h"

#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/goals/DailyBonusNode.h"
#include "game/goals/DailyBonusProductNode.h"
#include "game/goals/GoalWidgets.h"
#include "game/park/DragonPictures.h"
#include "game/ui/AlertView.h"
#include "game/ui/CountdownLabel.h"

using namespace GoalWidgets;

namespace {

using Cycle = DailyBonusProductNode;

constexpr struct {
    DailyGift gift;
    int price;            // in gems, before the day has come
    const char* picture;  // instead of the resource's own
    Vec2 place;
} days[Cycle::dayCount] = {
    {{ResourceId::bucks, 10}, 0, "daily-bonus-item-gem.png", {-222, 255}},
    {DailyGift::dragon(dailyBonusProductIds[0]), 200, nullptr, {-74, 255}},
    {{ResourceId::foods, 500}, 0, nullptr, {74, 255}},
    {DailyGift::dragon(dailyBonusProductIds[1]), 500, nullptr, {222, 255}},
    {{ResourceId::bucks, 30}, 0, "daily-bonus-item-boxgem.png", {-148, 15}},
    {{ResourceId::foods, 1000}, 0, "daily-bonus-item-food.png", {0, 15}},
    {DailyGift::dragon(dailyBonusProductIds[2]), 1000, nullptr, {148, 15}},
};
constexpr int lastDay = Cycle::dayCount - 1, missedPrice = 100, secretType = 2, waving = 3;
constexpr Vec2 giftPlace{0, -215}, linePlace{0, -335}, buttonPlace{0, -412};
constexpr float lineRoom = 600, lineSize = 30, giftSize = 86, dragonScale = 0.55f, footDrop = 42;
// On a cell.
constexpr Vec2 titlePlace{70, 192}, iconPlace{70, 112}, bandPlace{70, 36}, hintPlace{70, 70},
    missedPlace{70, 158};
constexpr float cellRoom = 124, offerScale = 0.42f;
constexpr Color4B todayInk{255, 235, 90}, missedInk{255, 90, 80};

}  // namespace

bool DailyBonusProductPanel::init() {
    currentDay = Cycle::calculateDay() % Cycle::dayCount;
    keepsSecrets = TagManager::getDailyBonusPanelType() == secretType || GameApplication::isTestMode();
    if (!initWithTitle(localized("Daily Bonus : Day %@", currentDay + 1), "DailyBonusProductPanel",
                       "dailyBonusProduct"))
        return false;
    for (int day = 0; day < Cycle::dayCount; ++day) loadDayCell(day);
    if (Cycle::isTodaysProductCollectedofDay(currentDay))
        loadTomorrowBonus();
    else
        loadTodaysBonus();
    return true;
}

// --- the days ---

void DailyBonusProductPanel::loadDayCell(int day) {
    Sprite& cell = *addDayCell(day, days[day].place, 1);
    const DailyGift gift = days[day].gift;
    Label* title = addText(cell, localized("Day %@", day + 1), 24, titlePlace, cellRoom);
    if (day == currentDay) title->setTextColor(todayInk);
    addGift(cell, day, iconPlace, 1);

    const bool isTaken = Cycle::isTodaysProductCollectedofDay(day), isBought = Cycle::isPurchashedOfDay(day);
    const bool isMissed = day < currentDay && !isTaken && !isBought;
    if (day <= currentDay && (isTaken || (isBought && day != currentDay))) addReceivedMark(cell);
    if (isMissed) addText(cell, "Missed it", 20, missedPlace, cellRoom)->setTextColor(missedInk);

    const bool isOffered = gift.isDragon() ? day != currentDay && !isTaken && !isBought
                                           : isMissed && TagManager::getDailyBonusCollectByAdsEnable() != 0 &&
                                                 RewardedVideo::isReady();
    if (isOffered)
        loadOffer(cell, day);
    else if (!gift.isDragon())
        addText(cell, keepsSecrets && day > currentDay ? "?" : getStringFromValue(gift.amount), 32, bandPlace,
                cellRoom);
}

// A dragon for gems, a missed resource for a video.
void DailyBonusProductPanel::loadOffer(Node& cell, int day) {
    ButtonLook look{.name = "get-day-" + std::to_string(day + 1),
                    .picture = imagesButtonPath + "btn-breed-instant-back.png",
                    .titleSize = 56,
                    .at = bandPlace,
                    .scale = offerScale};
    if (days[day].gift.isDragon()) {
        addPriceButton(cell, look, "3," + std::to_string(getBuyCostWithIndex(day)),
                       [this, day] { buyProductWithIndex(day); });
        addText(cell, "Get it now", 18, hintPlace, cellRoom);
        return;
    }
    look.title = "Get Now";
    addButton(cell, look, [this, day] {
        RewardedVideo::show(
            this, {.source = "DailyBonusProductPanel", .otherwise = RewardedVideo::Otherwise::nothing},
            [this, day] { takeGift(day, false); });
    });
    addPicture(cell, admobPath + "btn-ads-watch-icon.png", hintPlace, 0.6f)->setZ(3);
}

bool DailyBonusProductPanel::showsEgg(int day) const {
    return days[day].gift.isDragon() && keepsSecrets && day != lastDay;
}

std::string DailyBonusProductPanel::getNameOfImageResource(int day) const {
    if (showsEgg(day)) return DragonPictures::eggImageName(days[day].gift.amount);
    if (keepsSecrets && days[day].picture) return storeDailyBonusPath + days[day].picture;
    return pictureOf(days[day].gift.resource);
}

void DailyBonusProductPanel::addGift(Node& parent, int day, Vec2 at, float scale) const {
    const bool isPast = day < currentDay;
    if (days[day].gift.isDragon() && !showsEgg(day))
        return addDragon(parent, days[day].gift.amount, waving, at - Vec2{0, footDrop * scale},
                         dragonScale * scale, isPast);
    Sprite* picture = addPicture(parent, getNameOfImageResource(day), at);
    picture->setScale(scale * giftSize / std::max(picture->size().width, picture->size().height));
    if (isPast) addShader(picture);
}

void DailyBonusProductPanel::loadTodaysBonus() {
    addTurningLight(*stage, storeDailyBonusPath + "daily-frame.png", giftPlace);
    addGift(*stage, currentDay, giftPlace, 1.4f);
    addText(*stage, localized("Collect %@!", describe(days[currentDay].gift)), lineSize, linePlace, lineRoom)
        ->setTextColor(todayInk);
    addCollectButton(buttonPlace);
}

void DailyBonusProductPanel::loadTomorrowBonus() {
    if (!keepsSecrets) addOkButton(buttonPlace);
    if (currentDay == lastDay) return;
    addTurningLight(*stage, storeDailyBonusPath + "daily-frame.png", giftPlace);
    addGift(*stage, currentDay + 1, giftPlace, 1.4f);
    if (const int kind = days[currentDay + 1].gift.amount; showsEgg(currentDay + 1))
        PLOMFirebaseManager::sendAnalyticsEvent("gaeDailyBonusEggCrash", std::to_string(secretType),
                                                std::to_string(kind), kind);

    CountdownLabel* line = CountdownLabel::create(
        lineSize, [](int seconds) { return localized("Collect after: %@", getClockTimeString(seconds)); });
    addLabelOutline(line);
    line->shrinkToFit({lineRoom, 0});
    stage->add(line, linePlace)->runUntil(Cycle::endOfDay(currentDay), [this] {
        close();
        Cycle::bonusMenuCallBack();
    });
}

// --- taking and buying ---

// It is the day on the screen that is paid and marked, even if the next one has begun meanwhile.
void DailyBonusProductPanel::collectBonusCollected(bool isDoubled) {
    takeGift(currentDay, isDoubled);
}

void DailyBonusProductPanel::takeGift(int day, bool isDoubled) {
    give(isDoubled ? days[day].gift.doubled() : days[day].gift, [this, day] {
        if (Cycle::isTodaysProductCollectedofDay(day)) return false;
        if (day == currentDay) DailyBonusNode::setDailyBonusCollectDayNumber();
        Cycle::collectedDailyBonus(day);
        return true;
    });
}

int DailyBonusProductPanel::getBuyCostWithIndex(int day) const {
    return day < currentDay ? missedPrice : days[day].price;
}

void DailyBonusProductPanel::buyProductWithIndex(int day) {
    const int price = getBuyCostWithIndex(day);
    if (Resources::sharedManager()->amountOfResource(ResourceId::bucks) < price) {
        showAlert("Can't buy???", "Not Enough Resources.");
        return;
    }
    const bool isBought =
        Trade::pay(ResourceId::bucks, price, {"DailyBonusProduct", "0", "gaeBucksSpend"}, [day] {
            RewardQueue::addRewardInGacha(RewardEntryType::dragon, days[day].gift.amount);
            Cycle::savePurchaseBonus(day);
        });
    if (!isBought) return;
    loadStorePanel(Panel::rewardReveal);
    close();
}
