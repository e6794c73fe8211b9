#include "game/ui/RewardQueue.h"

#include <algorithm>

#include "engine/core/EngineThread.h"
#include "engine/core/Log.h"
#include "engine/files/Settings.h"
#include "game/EngineNames.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/data/IslandRecords.h"
#include "game/data/ProductData.h"

namespace {

// The settings keys of a minigame that has dragons as prizes.
struct Board {
    ConstantText announcedKey, claimPrefix;
};
constexpr Board jigsaw{"isCollectedProductFromJigsaw", "Jigsaw_Claim_"};
constexpr Board keyChests{"isCollectedProductFromPGBoard", "PGBoard_Claim_"};

void setAnnounced(const Board& board, bool announced) {
    Settings::setBool(board.announcedKey, announced);
}

void setWonDragon(const Board& board, int kind, int dragonId) {
    Settings::setInt(board.claimPrefix + std::to_string(kind), dragonId);
}

int wonDragonOf(const Board& board, int kind) {
    return Settings::getInt(board.claimPrefix + std::to_string(kind), -1);
}

bool canBeMade(int kind) {
    if (DBProductInfo::getProductInfo(kind).productid != 0) return true;
    engine::logLine("A reward is a dragon of kind {}, which can't be made", kind);
    return false;
}

// Stores the new dragon's id for the board that has announced it.
void storeWonDragon(int kind, int dragonId) {
    for (const Board& board : {jigsaw, keyChests}) {
        if (!Settings::getBool(board.announcedKey)) continue;
        setAnnounced(board, false);
        setWonDragon(board, kind, dragonId);
    }
}

}  // namespace

bool RewardQueue::give(const Reward& reward, const Trade::Report& report) {
    return Trade::grant(reward.resources, report, [&] {
        for (const auto& [resource, amount] : reward.resources)
            if (amount > 0) addRewardInGacha(resource, amount);
        if (reward.battlePass) addRewardInGacha(RewardEntryType::battlePass, 1);
        for (const int kind : reward.dragons) addRewardInGacha(RewardEntryType::dragon, kind);
        addRewardPackName(reward.packPicture);
        if (!reward.isShownLater)
            Trade::afterCommit([] { runOnEngineThread([] { loadStorePanel(Panel::rewardReveal); }); });
    });
}

bool RewardQueue::grantUnclaimed(std::initializer_list<TakeUnclaimed> events) {
    return Trade::write([events] {
        Reward all{.isShownLater = true};
        for (const TakeUnclaimed takeUnclaimed : events) {
            const Reward unclaimed = takeUnclaimed();
            all.resources += unclaimed.resources;
            std::ranges::copy(unclaimed.dragons, std::back_inserter(all.dragons));
        }
        return (all.resources.empty() && all.dragons.empty()) || give(all, {"EndedEvent"});
    });
}

void RewardQueue::addRewardInGacha(int type, int amount) {
    ResourceList entries = Settings::getText(rewardDetailsGachaKey);
    entries.emplace_back(type, amount);
    Settings::setText(rewardDetailsGachaKey, entries.text());
}

void RewardQueue::addRewardPackName(std::string_view picture) {
    Settings::setText(rewardImageNameKey, std::string(picture));
}

bool RewardQueue::removeRewardFromGacha(int type, int amount) {
    ResourceList entries = Settings::getText(rewardDetailsGachaKey);
    const auto found = std::ranges::find(entries, std::pair{type, amount});
    const bool isQueued = found != entries.end();
    if (isQueued) entries.erase(found);
    Settings::setText(rewardDetailsGachaKey, entries.text());
    return isQueued;
}

bool RewardQueue::takeForPanel(int type, int amount) {
    if (removeRewardFromGacha(type, amount)) return true;
    engine::logLine("No panel shows {} of resource {}: the RewardQueue has no such reward", amount, type);
    return false;
}

void RewardQueue::clearGacha(const std::vector<Entry>& entries) {
    for (const Entry& entry : entries) removeRewardFromGacha(entry.type, entry.amount);
    addRewardPackName("");
}

std::vector<RewardQueue::Entry> RewardQueue::pendingRewards() {
    std::vector<Entry> entries;
    for (const auto& [type, amount] : ResourceList(Settings::getText(rewardDetailsGachaKey)))
        entries.push_back({type, amount});
    return entries;
}

std::vector<int> RewardQueue::collectReward(const std::vector<Entry>& entries) {
    std::vector<int> newDragons;
    for (const Entry& entry : entries) {
        const auto pending = pendingRewards();
        if (std::ranges::find(pending, entry) == pending.end()) continue;  // another reveal has taken it
        const bool isDragon = entry.type == RewardEntryType::dragon && canBeMade(entry.amount);
        const int newIndex = static_cast<int>(IslandRecords::activeProducts.size());
        const bool isTaken = Trade::write([&] {
            removeRewardFromGacha(entry.type, entry.amount);
            if (!isDragon) return true;
            if (!ProductData::createProductInDatabase(entry.amount, false, 1, "")) return false;
            storeWonDragon(entry.amount, IslandRecords::activeProducts[newIndex]->myProduct.my_productid);
            return true;
        });
        if (isTaken && isDragon) newDragons.push_back(newIndex);
    }
    return newDragons;
}

void RewardQueue::setCollectProductFromJigsaw(bool announced) {
    setAnnounced(jigsaw, announced);
}
void RewardQueue::setCollectProductFromPGBoard(bool announced) {
    setAnnounced(keyChests, announced);
}
bool RewardQueue::getCollectProductFromJigsaw() {
    return Settings::getBool(jigsaw.announcedKey);
}
bool RewardQueue::getCollectProductFromPGBoard() {
    return Settings::getBool(keyChests.announcedKey);
}
void RewardQueue::setJigsawCollectedProductActiveId(int kind, int dragonId) {
    setWonDragon(jigsaw, kind, dragonId);
}
void RewardQueue::setPGBoardCollectedProductActiveId(int kind, int dragonId) {
    setWonDragon(keyChests, kind, dragonId);
}
void RewardQueue::forgetJigsawPrize(int kind, int dragonId) {
    if (wonDragonOf(jigsaw, kind) == dragonId) setWonDragon(jigsaw, kind, -1);
}

int RewardQueue::getJigsawCollectedProductActiveId(int kind) {
    return wonDragonOf(jigsaw, kind);
}
int RewardQueue::getPGBoardCollectedProductActiveId(int kind) {
    return wonDragonOf(keyChests, kind);
}
