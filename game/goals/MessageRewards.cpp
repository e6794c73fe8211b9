#include "game/goals/MessageRewards.h"

#include <algorithm>

#include "engine/core/EngineThread.h"
#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalNotificationManager.h"
#include "game/app/NotificationTable.h"
#include "game/app/Singleton.h"
#include "game/app/Texts.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Resources.h"
#include "game/goals/DailyBonusRewardPanel.h"
#include "game/goals/InAppMessagingPopup.h"

namespace Settings = engine::Settings;

namespace {

constexpr int largestGift = 9999, welcomeBackZ = 10;

constexpr const char* giftsKey = "welcomeBackGift";  // a ResourceList, also with types of RewardEntryType

std::pair<int, int> entryOf(int type, int value) {
    return {type == MessageRewards::dragonEgg ? RewardEntryType::dragon : ResourceId::bucks, value};
}

void grantGems(int amount, const Trade::Writes& mark = {}) {
    if (amount < 1 || amount > largestGift) return;
    const RewardQueue::Reward reward{.resources = {ResourceId::bucks, amount}, .isShownLater = true};
    if (Trade::write([&] { return mark() && RewardQueue::give(reward, {"inAppMessage"}); }))
        showOnHud(DailyBonusRewardPanel::create(ResourceId::bucks, amount), PanelZ::reveal);
}

}  // namespace

MessageRewards* MessageRewards::sharedManager() {
    return singleton<MessageRewards>();
}

void MessageRewards::onFirebaseInAppMessagingParamsReceived(const std::string& params) {
    const auto pairs = componentsSeparatedByString(params, "&");
    if (std::find(pairs.begin(), pairs.end(), "type=rewardgems") == pairs.end()) return;
    const int amount = engine::toInt(getValueFromKey("rewardamount", pairs, "="));
    engine::runOnEngineThread([amount] { grantGems(amount); });
}

void MessageRewards::onFirebaseMessagingParamsReceived(const std::string& params) {
    const auto pairs = componentsSeparatedByString(params, "&");
    if (isGiftPending && canSave) removeGift(rewardType, rewardValue);  // replaced before it was offered
    if (std::find(pairs.begin(), pairs.end(), "firebase=reward") != pairs.end()) isGiftPending = true;

    const int kind = engine::toInt(getValueFromKey("dragon", pairs, "="));
    if (kind > 0 && DBProductInfo::create(kind).productid == kind) {
        rewardType = dragonEgg;
        rewardValue = kind;
    }
    const int amount = engine::toInt(getValueFromKey("gem", pairs, "="));
    if (amount >= 1 && amount <= largestGift) {
        rewardType = gems;
        rewardValue = amount;
    }
    saveGift();
    if (isIslandShown) engine::runOnEngineThread([this] { onFirebaseMessagingRewardCollected(); });
}

void MessageRewards::onFirebaseMessagingRewardCollected() {
    isIslandShown = true;
    if (!isGiftPending) return;
    isGiftPending = false;
    showOnHud(InAppMessagingPopup::create(), welcomeBackZ);
}

void MessageRewards::collect(int type, int value) {
    if (type == gems) return grantGems(value, [value] { removeGift(gems, value); });
    (void)Trade::write([value] {
        removeGift(dragonEgg, value);
        return RewardQueue::give({.dragons = {value}});
    });
}

void MessageRewards::removeGift(int type, int value) {
    ResourceList gifts = Settings::getText(giftsKey);
    const auto found = std::ranges::find(gifts, entryOf(type, value));
    if (found != gifts.end()) gifts.erase(found);
    Settings::setText(giftsKey, gifts.text());
}

void MessageRewards::saveGift() const {
    if (!isGiftPending || !canSave) return;
    ResourceList gifts = Settings::getText(giftsKey);
    gifts.push_back(entryOf(rewardType, rewardValue));
    Settings::setText(giftsKey, gifts.text());
}

RewardQueue::Reward MessageRewards::takeUnclaimed() {
    RewardQueue::Reward unclaimed;
    for (const auto& [type, amount] : ResourceList(Settings::getText(giftsKey))) {
        if (type == RewardEntryType::dragon)
            unclaimed.dragons.push_back(amount);
        else
            unclaimed.resources.emplace_back(type, amount);
    }
    Settings::remove(giftsKey);
    sharedManager()->canSave = true;
    sharedManager()->saveGift();  // for a gift that arrived during loading
    return unclaimed;
}

void LocalNotificationManager::onNotificationClicked(int id) {
    MessageRewards* rewards = MessageRewards::sharedManager();
    if (id == NotificationId::afterTwoDays) {
        rewards->onFirebaseMessagingParamsReceived("firebase=reward&dragon=2866");
    } else if (id == NotificationId::afterOneDay) {
        rewards->onFirebaseMessagingParamsReceived("firebase=reward&gem=25");
    }
}

std::string getValueFromKey(std::string_view key, const std::vector<std::string>& pairs,
                            std::string_view separator) {
    for (const std::string& pair : pairs) {
        const auto parts = componentsSeparatedByWord(pair, separator);
        if (parts.size() >= 2 && parts[0] == key) return parts[1];
    }
    return "";
}
