#include "game/goals/DailyGiftPanel.h"

#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Trade.h"
#include "game/goals/DailyBonusRewardPanel.h"
#include "game/goals/GoalWidgets.h"
#include "game/park/GameHud.h"
#include "game/ui/ProductBody.h"

using namespace GoalWidgets;

namespace {

constexpr float captionDrop = 14, captionSize = 20, buttonScale = 1.2f;
constexpr Vec2 markPlace{120, 160};
constexpr Color3B pastDragon{120, 120, 120};
constexpr int adult = 4;

}  // namespace

bool DailyGiftPanel::initWithTitle(std::string_view title, std::string name, std::string source) {
    if (!initWithTouch()) return false;
    reportName = std::move(name);
    earnSource = std::move(source);
    loadBackground(storeDailyBonusPath + "bg-daily-bonus.png");
    loadTopBar();
    loadCrossButton();
    loadBarTitle(title);
    stage = addStage(*this);
    PLOMFirebaseManager::sendAnalyticsEvent("gae" + reportName, "0", "0", 1);
    PLOMFirebaseManager::setCurrentScreen("DailyBonus", reportName);
    return true;
}

void DailyGiftPanel::onClose() {
    GameHud::loadDailyBonus();
}

Sprite* DailyGiftPanel::addDayCell(int day, Vec2 at, float scale) {
    const char* picture = day == currentDay ? "daily-bonus-cell-today.png" : "daily-bonus-cell.png";
    Sprite* cell = addPicture(*stage, storeDailyBonusPath + picture, at, scale);
    if (day < currentDay) addShader(cell);
    if (day == currentDay || day == currentDay + 1)
        addText(*cell, day == currentDay ? "TODAY" : "TOMORROW", captionSize,
                {cell->middle().x, -captionDrop}, cell->size().width);
    return cell;
}

void DailyGiftPanel::addReceivedMark(Node& cell) {
    addPicture(cell, storeDailyBonusPath + "received.png", markPlace)->setZ(2);
}

void DailyGiftPanel::addGiftPicture(Node& parent, std::string_view file, Vec2 at, float scale, bool isPast) {
    Sprite* picture = addPicture(parent, file, at, scale);
    if (isPast) addShader(picture);
}

void DailyGiftPanel::addDragon(Node& parent, int kind, int animation, Vec2 foot, float scale, bool isPast) {
    ProductBody* body = ProductBody::create(kind, adult, false);
    if (!body) return;
    body->setScale(scale);
    body->startNewAnimation(animation);
    if (isPast) body->setColor(pastDragon);
    parent.add(body, foot);
}

void DailyGiftPanel::addCollectButton(Vec2 at) {
    const ButtonLook look{.name = "collect",
                          .picture = imagesButtonPath + "jigsaw.png",
                          .title = "Collect",
                          .titleSize = 36,
                          .at = at,
                          .scale = buttonScale};
    addButton(*stage, look, [this] { collectBonusCollected(false); });
}

void DailyGiftPanel::addOkButton(Vec2 at) {
    addButton(*stage, {.name = "ok", .picture = storeDailyBonusPath + "collect-ok.png", .at = at, .scale = 1},
              [this] { crossCallBack(nullptr); });
}

std::string DailyGiftPanel::describe(DailyGift gift) {
    if (gift.isDragon()) return localized(DBProductInfo::getProductInfo(gift.amount).name);
    return std::to_string(gift.amount) + " " + nameOfResource(gift.resource);
}

void DailyGiftPanel::adsWatchClicked() {
    const std::string placement = reportName + "_2xCollect";
    const RewardedVideo::Offer offer{.source = placement,
                                     .event = placement + "_WatchClicked",
                                     .otherwise = RewardedVideo::Otherwise::nothing};
    RewardedVideo::show(this, offer, [this] { collectBonusCollected(true); });
}

void DailyGiftPanel::give(DailyGift gift, const std::function<bool()>& mark) {
    if (gift.isDragon()) {
        const bool isQueued = Trade::write([&] {
            if (!mark()) return false;
            RewardQueue::addRewardInGacha(gift.resource, gift.amount);
            return true;
        });
        if (isQueued) loadStorePanel(Panel::rewardReveal);
    } else if (Trade::grant(gift.resource, gift.amount, {earnSource}, mark)) {
        showOnHud(DailyBonusRewardPanel::create(gift.resource, gift.amount), PanelZ::reveal);
    }
    close();
}
