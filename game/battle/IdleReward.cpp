#include "game/battle/IdleReward.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/LocalNotificationManager.h"
#include "game/app/NotificationTable.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SettingKeys.h"
#include "game/data/MapData.h"
#include "game/data/Resources.h"
#include "game/data/StartStamp.h"
#include "game/data/Trade.h"
#include "game/goals/Goal.h"

namespace Settings = engine::Settings;

namespace {

int secondsEarned() {
    const int stamp = startStamp(idleRewardStampKey);
    return stamp == 0 ? IdleReward::longestAbsence
                      : std::clamp(secondsSince(stamp), 0, IdleReward::longestAbsence);
}

ResourceList listOf(const RewardData& reward) {
    return {{ResourceId::coins, reward.coins},
            {ResourceId::foods, reward.foods},
            {ResourceId::experience, reward.experience}};
}

}  // namespace

RewardData IdleReward::caluculateRewardData() {
    const int battle = std::max(1, MapData::getLastCompleteBattleNumber());
    RewardData reward = RewardData::create(DBBattleInfo::getBallteFromBattleId(battle).idle_rate);
    const int64_t seconds = secondsEarned();
    for (int* amount : {&reward.coins, &reward.foods, &reward.experience})
        *amount = static_cast<int>(std::clamp<int64_t>(*amount * seconds, 0, INT32_MAX));
    reward.bucks = 0;
    return reward;
}

int IdleReward::secondsLeft() {
    return longestAbsence - secondsEarned();
}

std::optional<RewardData> IdleReward::claim() {
    const RewardData reward = caluculateRewardData();
    if (!Trade::grant(listOf(reward), {"SimAutoReward", "ClaimButton"}, [] {
            Settings::setInt(idleRewardStampKey, getTime());
            Settings::setInt(autoRewardClaimCountKey, Settings::getInt(autoRewardClaimCountKey) + 1);
            Goal::checkGoalCompletion(GoalType::claimIdleReward, "0");
        }))
        return std::nullopt;
    PLOMFirebaseManager::sendAnalyticsEvent("gaeAutoRewardClaim", "SimAutoReward");
    LocalNotificationManager::addNewNotification(NotificationId::idleReward, longestAbsence);
    return reward;
}

void IdleReward::storeBattleStartTime() {
    const MapData::Pointer map = MapData::getCurrentMapData(false);
    const int runningIndex = map ? map->getRunningBattleIndex() : -1;
    if (runningIndex < 0 || map->myBattles[runningIndex].last_time_collect != 0) return;
    map->myBattles[runningIndex].last_time_collect = getTime();
    map->myBattles[runningIndex].updateDatabase();
}
