#include "game/ui/RewardQueue.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/data/BuildingData.h"
#include "game/data/Databases.h"
#include "game/data/IslandRecords.h"
#include "game/data/ProductData.h"
#include "game/data/RewardData.h"
#include "game/park/Nursery.h"

namespace {

// The queue and the save are two files. While a dragon goes from one to the other, this holds its kind and the newest
// dragon of the save before it.
constexpr ConstantText dragonOnItsWayKey = "RewardDragonOnItsWay";

struct Board {
    ConstantText announcedKey, claimPrefix;
};
constexpr Board jigsaw{"isCollectedProductFromJigsaw", "Jigsaw_Claim_"};
constexpr Board keyChests{"isCollectedProductFromPGBoard", "PGBoard_Claim_"};

std::string textOf(int type, int amount) {
    return std::to_string(type) + "," + std::to_string(amount);
}

void announce(const Board& board, bool announced) {
    Settings::setBool(board.announcedKey, announced);
    Settings::flush();
}

void setClaim(const Board& board, int productId, int dragon) {
    Settings::setInt(board.claimPrefix + std::to_string(productId), dragon);
    Settings::flush();
}

int claimOf(const Board& board, int productId) {
    return Settings::getInt(board.claimPrefix + std::to_string(productId), -1);
}

// Its entry is still queued afterwards.
bool bringDragon(int kind) {
    const int newest = Databases::save.integer("SELECT coalesce(max(my_productid),0) FROM my_product");
    Settings::setText(dragonOnItsWayKey, textOf(kind, newest));
    Settings::flush();
    if (ProductData::createProductInDatabase(kind, false, 1, "")) return true;
    engine::logLine("A reward is a dragon of kind {}, which can't be made", kind);
    return false;
}

void tellBoards(int kind, int dragon) {
    for (const Board& board : {jigsaw, keyChests}) {
        if (!Settings::getBool(board.announcedKey)) continue;
        announce(board, false);
        setClaim(board, kind, dragon);
    }
}

}  // namespace

void RewardQueue::addRewardInGacha(int type, int amount) {
    const std::string queue = Settings::getText(rewardDetailsGachaKey);
    Settings::setText(rewardDetailsGachaKey, queue + (queue.empty() ? "" : ";") + textOf(type, amount));
    Settings::flush();
}

void RewardQueue::addRewardPackName(std::string_view picture) {
    Settings::setText(rewardImageNameKey, std::string(picture));
    Settings::flush();
}

bool RewardQueue::removeRewardFromGacha(int type, int amount) {
    auto entries = RewardData::resourceReward(Settings::getText(rewardDetailsGachaKey));
    const auto found = std::ranges::find(entries, std::pair{type, amount});
    const bool isQueued = found != entries.end();
    if (isQueued) entries.erase(found);
    std::string queue;
    for (const auto& [entryType, entryAmount] : entries)
        queue += (queue.empty() ? "" : ";") + textOf(entryType, entryAmount);
    Settings::setText(rewardDetailsGachaKey, queue);
    Settings::flush();
    return isQueued;
}

std::vector<RewardQueue::Entry> RewardQueue::pendingRewards() {
    finishInterrupted();
    std::vector<Entry> entries;
    for (const auto& [type, amount] : RewardData::resourceReward(Settings::getText(rewardDetailsGachaKey)))
        entries.push_back({type, amount});
    return entries;
}

std::vector<int> RewardQueue::collectReward(const std::vector<Entry>& entries) {
    std::vector<int> newDragons;
    for (const Entry& entry : entries) {
        const auto pending = pendingRewards();
        if (std::ranges::find(pending, entry) == pending.end()) continue;  // another reveal was faster
        if (entry.type == RewardEntryType::dragon && bringDragon(entry.amount)) {
            newDragons.push_back(static_cast<int>(IslandRecords::activeProducts.size()) - 1);
            tellBoards(entry.amount,
                       IslandRecords::activeProducts[newDragons.front()]->myProduct.my_productid);
        }
        Settings::remove(dragonOnItsWayKey);
        removeRewardFromGacha(entry.type, entry.amount);
    }
    const auto& nurseries = IslandRecords::nurseries;
    if (!newDragons.empty() && !nurseries.empty() && nurseries.front()->node)
        nurseries.front()->node->loadInventoryProduct();
    return newDragons;
}

void RewardQueue::finishInterrupted() {
    const auto onItsWay = RewardData::resourceReward(Settings::getText(dragonOnItsWayKey));
    if (onItsWay.empty()) return;
    const auto [kind, newestBefore] = onItsWay.front();
    const bool hasArrived = Databases::save.integer(
        "SELECT count(*) FROM my_product WHERE productid=? AND my_productid>?", kind, newestBefore);
    Settings::remove(dragonOnItsWayKey);
    if (hasArrived) removeRewardFromGacha(RewardEntryType::dragon, kind);
    Settings::flush();
}

void RewardQueue::setCollectProductFromJigsaw(bool announced) {
    announce(jigsaw, announced);
}
void RewardQueue::setCollectProductFromPGBoard(bool announced) {
    announce(keyChests, announced);
}
void RewardQueue::setJigsawCollectedProductActiveId(int productId, int dragon) {
    setClaim(jigsaw, productId, dragon);
}
void RewardQueue::setPGBoardCollectedProductActiveId(int productId, int dragon) {
    setClaim(keyChests, productId, dragon);
}
int RewardQueue::getJigsawCollectedProductActiveId(int productId) {
    return claimOf(jigsaw, productId);
}
int RewardQueue::getPGBoardCollectedProductActiveId(int productId) {
    return claimOf(keyChests, productId);
}
