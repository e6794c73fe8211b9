// Rewards that were granted but not shown yet by the reward reveal (RewardCollectPanel). They stay in the
// settings until the player has taken them, so they are shown again if the game was closed meanwhile.
//
// `give` is the only way to add one. The reveal, and panels that use `takeForPanel`, show only rewards from
// this queue, so they can't show an amount that was never paid.
//
//     const bool isBought =
//         Trade::pay(price, {"Summon"}, [&] { return RewardQueue::give({.dragons = {kind}}); });
//     if (isBought) close();  // the reveal opens by itself
#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "game/data/Trade.h"

namespace RewardEntryType {  // in addition to ResourceId
constexpr int battlePass = 5;
constexpr int dragon = -2;  // its amount is the dragon's kind
}  // namespace RewardEntryType

class RewardQueue {
public:
    struct Entry {
        int type = 0, amount = 0;
        bool operator==(const Entry&) const = default;
    };

    struct Reward {
        ResourceList resources{};    // granted at once
        std::vector<int> dragons{};  // kinds of dragons; created when the player takes them
        bool battlePass = false;     // only revealed; the caller must unlock it
        std::string packPicture{};   // picture of the pack in the reveal; empty: the usual one
        // The caller opens Panel::rewardReveal or its own panel later; otherwise the next start reveals it.
        bool isShownLater = false;
    };
    // Grants the reward, queues it and opens the reveal, in its own transaction or as part of another. The
    // reveal opens after the commit, when the caller has closed its panels.
    static bool give(const Reward& reward, const Trade::Report& report = {});

    // Returns the rewards that an event still owes after its end, and marks them as taken. Empty while the
    // event runs.
    using TakeUnclaimed = Reward (*)();
    // Grants the unclaimed rewards of these events, in one transaction with their marks. The next reveal
    // shows them.
    static bool grantUnclaimed(std::initializer_list<TakeUnclaimed> events);

    // For a panel that shows a resource itself instead of the reveal: removes it from the queue. False when
    // it isn't in the queue, for example because a reveal has taken it; show nothing then.
    static bool takeForPanel(int type, int amount);
    // Removes the first entry with this type and amount, so that it isn't revealed. False when there is none.
    static bool removeRewardFromGacha(int type, int amount);
    // Removes these entries and the pack's picture. Grants nothing.
    static void clearGacha(const std::vector<Entry>& entries);
    static std::vector<Entry> pendingRewards();
    // Removes these entries and creates their dragons on the island. Returns the indices of the new ones in
    // the list of hatched dragons.
    static std::vector<int> collectReward(const std::vector<Entry>& entries);

    // The jigsaw and the key chests (PGBoard) can look up the dragon that was won there by its kind. To make
    // this possible, call the first or second function with true before giving the dragon. The functions that
    // return the dragon's id return -1 when there is none.
    static void setCollectProductFromJigsaw(bool announced);
    static void setCollectProductFromPGBoard(bool announced);
    static bool getCollectProductFromJigsaw();
    static bool getCollectProductFromPGBoard();
    static void setJigsawCollectedProductActiveId(int kind, int dragonId);
    static void setPGBoardCollectedProductActiveId(int kind, int dragonId);
    static int getJigsawCollectedProductActiveId(int kind);
    static int getPGBoardCollectedProductActiveId(int kind);
    // The jigsaw points at the dragon won there only until it gets a habitat or is sold.
    static void forgetJigsawPrize(int kind, int dragonId);

protected:
    static void addRewardPackName(std::string_view picture);  // shown by the next reveal

private:
    static void addRewardInGacha(int type, int amount);
};
