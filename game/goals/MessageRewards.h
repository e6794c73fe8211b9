// Gifts from messages: gems that are paid immediately, or a reward that a pop-up offers once the island is
// shown. Each offered reward is stored until the player collects it; if he doesn't, it is paid at the next
// start. Messages are "key=value" pairs joined by "&". Engine thread only.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/ui/RewardQueue.h"

class MessageRewards {
public:
    static MessageRewards* sharedManager();

    // "type=rewardgems&rewardamount=25" pays gems immediately.
    void onFirebaseInAppMessagingParamsReceived(const std::string& params);
    // "firebase=reward&gem=25" or "&dragon=2866" offers a gift; without a valid value, the previous gift is
    // offered, or at first 25 gems.
    void onFirebaseMessagingParamsReceived(const std::string& params);
    // Call it when the island is shown: the pop-up may open from now on.
    void onFirebaseMessagingRewardCollected();

    void collect(int type, int value);           // pays an offered gift once
    static RewardQueue::Reward takeUnclaimed();  // the gifts from an earlier run

    enum Type { gems = 1, dragonEgg = 2 };
    int rewardType = gems;
    int rewardValue = 25;  // gems, or the dragon's kind

private:
    void saveGift() const;
    static void removeGift(int type, int value);

    bool isGiftPending = false;
    bool isIslandShown = false;
    bool canSave = false;  // true once the save is open and gifts of earlier runs are paid
};

// The value of a key in a list of pairs; empty when it is missing.
std::string getValueFromKey(std::string_view key, const std::vector<std::string>& pairs,
                            std::string_view separator);
