#include "game/activities/ChestDeal.h"

#include <array>

#include "engine/core/Random.h"
#include "engine/files/Settings.h"
#include "game/activities/ChestKeys.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/data/DBProductInfo.h"
#include "game/goals/DailyTaskData.h"
#include "game/ui/RewardQueue.h"

namespace {

using namespace ResourceId;
constexpr Prize prizes[ChestDeal::chestCount] = {
    {coins, 350, 90},  {coins, 650, 80}, {bucks, 5, 70},
    {foods, 45, 70},   {bucks, 7, 60},   {foods, 95, 60},
    {coins, 1100, 30}, {foods, 140, 30}, {ChestDeal::dragon, 12, 30}};
constexpr int choices = 521;  // the sum of the weights plus one
constexpr const char* rewardKey = "PGBoard_Selected_RewardID";
constexpr int noReward = -1;

}  // namespace

// Chooses random prizes by weight many times and sorts them by how often each was chosen, so that those with
// a high weight tend to come first.
ChestDeal::ChestDeal(int playerLevel) : rewardProductId(getBestRewardProductId()) {
    std::array<int, chestCount> timesChosen{};
    for (int choice = 0; choice < choices; ++choice) {
        int remaining = Random::between(1, choices), row = 0;
        while (row < chestCount && (remaining -= prizes[row].weight) > 0) ++row;
        if (row < chestCount) ++timesChosen[row];
    }
    for (const Prize& prize : prizes) items.push_back(prize.grownBy(playerLevel));
    for (int k = 0; k < chestCount; ++k) {
        for (int j = 0; j < chestCount; ++j) {
            if (timesChosen[j] >= timesChosen[k]) continue;
            std::swap(timesChosen[j], timesChosen[k]);
            std::swap(items[j], items[k]);
        }
    }
}

int ChestDeal::getBestRewardProductId() {
    if (const int stored = Settings::getInt(rewardKey, noReward); stored != noReward) return stored;
    std::vector<int> pool;
    for (const int star : {2, 1})
        for (const DBProductInfo& kind : DBProductInfo::getStarLALLProducts(star, 0))
            pool.push_back(kind.productid);
    if (pool.empty()) return noReward;
    const int kind = pool[Random::between(0, static_cast<int>(pool.size()) - 1)];
    Settings::setInt(rewardKey, kind);
    return kind;
}

std::optional<Prize> ChestDeal::openChest() {
    if (isCollectCompleted() || ChestKeys::getUnlockedKeysAmount() < 1) return {};
    const Prize prize = items[collected];
    const bool isPaid = Trade::write([&] {
        DailyTaskData::currentDailyTaskComplete(DailyTaskType::openChest);
        RoyalPassManager::checkGoalComplition(PassGoalType::keyChest, 1);
        if (prize.resource == dragon) claimProduct();
        return (prize.resource == dragon || prize.grant("BestReward")) && ChestKeys::changeKeys(-1);
    });
    if (!isPaid) return {};
    ++collected;
    return prize;
}

void ChestDeal::claimProduct() const {
    Settings::setInt(rewardKey, noReward);
    RewardQueue::setCollectProductFromPGBoard(true);
    RewardQueue::give({.dragons = {rewardProductId}, .isShownLater = true});
}
