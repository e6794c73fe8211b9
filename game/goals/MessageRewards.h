// Gifts that arrive with a message: gems at once, or a reward that waits in a pop-up until the island is up. The save keeps
// that one until the player has answered, so that a game that ends before pays it at its next start.
// Messages are "key=value" pairs joined by "&". Engine thread only.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/ui/RewardQueue.h"

class MessageRewards {
public:
    static MessageRewards* sharedManager();

    // type=rewardgems&rewardamount=25 pays the gems.
    void onFirebaseInAppMessagingParamsReceived(const std::string& params);
    // firebase=reward&gem=25 or &dragon=2866 offers them; without an amount, what was offered last.
    void onFirebaseMessagingParamsReceived(const std::string& params);
    // The island is up: from now on the pop-up may open.
    void onFirebaseMessagingRewardCollected();

    // What the pop-up offers: paid once, or gone.
    void collect(int type, int value);
    static void decline();
    static RewardQueue::Reward takeOwed();  // an earlier run's

    enum Type { gems = 1, dragonEgg = 2 };
    int rewardType = gems;
    int rewardValue = 25;  // gems, or the dragon's kind

private:
    void keep() const;

    bool isPending = false;
    bool isReady = false;
    bool canKeep = false;  // the save is open, and what an earlier run left there is paid
};

// The value of a key in a list of pairs, empty when it isn't there.
std::string getValueFromKey(std::string_view key, const std::vector<std::string>& pairs,
                            std::string_view separator);
