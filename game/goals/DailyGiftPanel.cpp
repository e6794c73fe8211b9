#include "game/goals/DailyGiftPanel.h"

#include "engine/app/Stage.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Trade.h"
#include "game/goals/DailyBonusRewardPanel.h"
#include "game/goals/GoalWidgets.h"
#include "game/park/GameHud.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/ProductBody.h"

using namespace GoalWidgets;

namespace {

constexpr float buttonScale = 1.2f;
// Relative to the middle of a cell.
constexpr TextPlace caption{{0, -102}, 20, {140, 0}};
constexpr PicturePlace receivedMark{{48, 68}};
constexpr Color3B pastDragon{120, 120, 120};

}  // namespace

bool DailyGiftPanel::initWithTitle(std::string_view title, std::string name, std::string source) {
    if (!initWithTouch()) return false;
    reportName = std::move(name);
    earnSource = std::move(source);
    loadBackground(storeDailyBonusPath + "bg-daily-bonus.png");
    loadTopBar();
    loadCrossButton();
    loadBarTitle(title);
    stage = &DesignCanvas::fitWholeDesign(*this);
    PLOMFirebaseManager::sendAnalyticsEvent("gae" + reportName, "0", "0", 1);
    PLOMFirebaseManager::setCurrentScreen("DailyBonus", reportName);
    return true;
}

void DailyGiftPanel::onClose() {
    GameHud::loadDailyBonus();
}

void DailyGiftPanel::loadSmallBack(float y, float height) {
    Sprite* strip = stage->picture(storeDailyBonusPath + "cell-back-panel.png", {{0, y}});
    const float windowWidth = 2 * stage->toNode({Stage::windowSize().width, 0}).x;
    strip->setScale(windowWidth / strip->size().width, height / strip->size().height);
}

DesignCanvas& DailyGiftPanel::addDayCell(int day, Vec2 at) {
    DesignCanvas& cell = DesignCanvas::within(*stage, at);
    const char* picture = day == currentDay ? "daily-bonus-cell-today.png" : "daily-bonus-cell.png";
    addDayPicture(cell, storeDailyBonusPath + picture, {}, day < currentDay);
    if (day == currentDay || day == currentDay + 1)
        cell.text(day == currentDay ? "TODAY" : "TOMORROW", caption);
    return cell;
}

void DailyGiftPanel::addReceivedMark(DesignCanvas& cell) {
    cell.picture(storeDailyBonusPath + "received.png", receivedMark);
}

void DailyGiftPanel::addDayPicture(DesignCanvas& canvas, std::string_view file, PicturePlace place,
                                   bool isPast) {
    Sprite* picture = canvas.picture(file, place);
    if (isPast) addShader(picture);
}

void DailyGiftPanel::addDragon(Node& parent, int kind, int animation, Vec2 foot, float scale, bool isPast) {
    ProductBody* body = ProductBody::create(kind, DragonAge::adult, false);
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
    stage->button({.name = "ok", .picture = storeDailyBonusPath + "collect-ok.png", .at = at},
                  [this] { crossCallBack(nullptr); });
}

std::string DailyGiftPanel::describe(DailyGift gift) {
    if (gift.isDragon()) return localized(DBProductInfo::getProductInfo(gift.amount).name);
    return inWords(gift.resource, gift.amount);
}

void DailyGiftPanel::adsWatchClicked() {
    const std::string placement = reportName + "_2xCollect";
    const RewardedVideo::Offer offer{.source = placement,
                                     .event = placement + "_WatchClicked",
                                     .otherwise = RewardedVideo::Otherwise::nothing};
    RewardedVideo::show(this, offer, [this] { collectBonusCollected(true); });
}

void DailyGiftPanel::give(DailyGift gift, const std::function<bool()>& mark) {
    RewardQueue::Reward reward{.isShownLater = !gift.isDragon()};
    if (gift.isDragon())
        reward.dragons = {gift.amount};
    else
        reward.resources = {gift.resource, gift.amount};
    const bool isGiven = Trade::write([&] { return mark() && RewardQueue::give(reward, {earnSource}); });
    if (isGiven && !gift.isDragon())
        showOnHud(DailyBonusRewardPanel::create(gift.resource, gift.amount), PanelZ::reveal);
    close();
}
