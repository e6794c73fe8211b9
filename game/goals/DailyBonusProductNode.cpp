#include "game/goals/DailyBonusProductNode.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/activities/MiniGamePanel.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/app/Times.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/StartStamp.h"
#include "game/goals/DailyBonusButton.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/ui/Sounds.h"

using namespace engine;

namespace {

constexpr const char* startKey = "daily_bonus_product_first_time";
constexpr const char* collectedKey = "daily_bonus_product_collection_list";
constexpr const char* boughtKey = "daily_bonus_product_purchase_list";
constexpr int firstBallLevel = 5, lastBallLevel = 7;  // levels at which the mark advertises the ball game

int startTime() {
    return startStampOrNow(startKey, monthAhead);
}

bool isListed(const char* key, int day) {
    return std::ranges::count(componentsSeparatedByString(Settings::getText(key), ","), std::to_string(day)) >
           0;
}

void addToList(const char* key, int day) {
    const std::string list = Settings::getText(key);
    const bool isEmpty = list.empty() || list == "(null)";  // in some saves this means empty
    Settings::setText(key, (isEmpty ? "" : list + ",") + std::to_string(day));
}

}  // namespace

int DailyBonusProductNode::calculateDay() {
    return secondsSince(startTime()) / daySeconds;
}

int DailyBonusProductNode::endOfDay(int day) {
    return stampAfter(startTime(), (day + 1) * daySeconds);
}

bool DailyBonusProductNode::isTodaysProductCollectedofDay(int day) {
    return isListed(collectedKey, day);
}

void DailyBonusProductNode::collectedDailyBonus(int day) {
    addToList(collectedKey, day);
}

bool DailyBonusProductNode::isPurchashedOfDay(int day) {
    return isListed(boughtKey, day);
}

void DailyBonusProductNode::savePurchaseBonus(int day) {
    addToList(boughtKey, day);
}

void DailyBonusProductNode::showBonusMenu() {
    if (!isDailyBonusProductCycleActive()) return DailyBonusButton::hideBonusMenu();
    const bool isTaken = isTodaysProductCollected();
    const int level = PlayerState::currentUser->level;
    const bool showsBalls =
        isTaken && level >= firstBallLevel && level <= lastBallLevel && TagManager::getBallJumpEnable() != 0;
    DailyBonusButton::show(!isTaken, showsBalls || MiniGamePanel::canCollectGifts(), bonusMenuCallBack);
}

void DailyBonusProductNode::bonusMenuCallBack() {
    playSound("click.mp3");
    loadStorePanel(Panel::activities);
    PLOMNetworking::getInstance()->sendCustomEvent("minigame_open");
}
