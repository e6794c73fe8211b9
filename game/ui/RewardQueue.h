// Rewards that the player has not seen revealed yet. They stay in the settings until he has taken them, so a game that was
// closed meanwhile shows them again.
//
// `give` is the one way in. The reveal shows only what waits here, and so does a panel that begins with `takeForPanel`; neither
// can show an amount that was never paid.
//
//     const bool isBought = Trade::pay(price, {"Summon"}, [&] { return RewardQueue::give({.dragons = {kind}}); });
//     if (isBought) close();  // the reveal opens by itself
#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "game/data/Trade.h"

namespace RewardEntryType {  // beside the resources of ResourceId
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
        std::vector<int> dragons{};  // their kinds; they come when the player takes them
        bool battlePass = false;     // only revealed; the caller unlocks it
        std::string packPicture{};   // none stands for the usual pack
        // The caller opens the reveal (panel 3) or his own panel later. If he forgets it, the next start reveals it.
        bool isShownLater = false;
    };
    // Grants the reward, queues it and opens the reveal, in a trade of its own or among the writes of another. The reveal
    // opens when all is saved and the caller has closed what he closes.
    static bool give(const Reward& reward, const Trade::Report& report = {});

    // What an event still owes once it has ended: marks it as taken, and says what it is. Nothing while the event runs.
    using TakeOwed = Reward (*)();
    // Pays what was earned in these events and not taken in time, in one trade with its marks. The next reveal shows it.
    static bool giveOwed(std::initializer_list<TakeOwed> events);

    // For a panel that shows one resource itself, in place of the reveal: takes it out of the queue. False when nobody has
    // given it, or when a reveal was faster; there is nothing to show then.
    static bool takeForPanel(int type, int amount);
    // Drops the first such entry, which the player needs no longer see. False when there is none.
    static bool removeRewardFromGacha(int type, int amount);
    // Drops these and the pack's picture. Grants nothing.
    static void clearGacha(const std::vector<Entry>& entries);
    static std::vector<Entry> pendingRewards();
    // Takes these entries out and brings their dragons to the island. Gives the places of the new ones in the list of
    // hatched dragons.
    static std::vector<int> collectReward(const std::vector<Entry>& entries);

    // Two boards find the dragon that was won on them by its kind: they announce it before they give it. -1 when there is
    // none.
    static void setCollectProductFromJigsaw(bool announced);
    static void setCollectProductFromPGBoard(bool announced);
    static bool getCollectProductFromJigsaw();
    static bool getCollectProductFromPGBoard();
    static void setJigsawCollectedProductActiveId(int productId, int dragon);
    static void setPGBoardCollectedProductActiveId(int productId, int dragon);
    static int getJigsawCollectedProductActiveId(int productId);
    static int getPGBoardCollectedProductActiveId(int productId);
    // The jigsaw points at the dragon won there only until it has a home or is sold.
    static void forgetJigsawPrize(int productId, int dragon);

protected:
    static void addRewardPackName(std::string_view picture);  // shown by the next reveal

private:
    static void addRewardInGacha(int type, int amount);
};
