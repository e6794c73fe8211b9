// Rewards that the player has not seen revealed yet. They stay in the settings until he has taken them, so a game that was
// closed meanwhile shows them again.
//
// Whoever rewards the player queues the resources among the writes of their grant, a dragon last, and opens panel 3.
// Only the dragon is granted here, when the player takes it.
#pragma once

#include <string_view>
#include <vector>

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

    static void addRewardInGacha(int type, int amount);
    static void addRewardPackName(std::string_view picture);  // shown by the next reveal
    static bool removeRewardFromGacha(int type,
                                      int amount);  // the first such entry; false when there is none
    static void clearGacha(
        const std::vector<Entry>& entries);  // drops them and the pack's picture; grants nothing
    static std::vector<Entry> pendingRewards();
    // Takes these entries out and brings their dragons to the island. Gives the places of the new ones in the list of
    // hatched dragons.
    static std::vector<int> collectReward(const std::vector<Entry>& entries);

    // Two boards find the dragon that was won on them by its kind: they announce it before they queue it. -1 when there is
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
};
