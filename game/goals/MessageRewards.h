// Gifts that arrive with a message: gems at once, or a reward that waits in a pop-up until the island is up.
// Messages are "key=value" pairs joined by "&". Engine thread only.
#pragma once

#include <string>
#include <string_view>
#include <vector>

class MessageRewards {
public:
    static MessageRewards* sharedManager();

    // type=rewardgems&rewardamount=25 pays the gems.
    void onFirebaseInAppMessagingParamsReceived(const std::string& params);
    // firebase=reward&gem=25 or &dragon=2866 offers them; without an amount, what was offered last.
    void onFirebaseMessagingParamsReceived(const std::string& params);
    // The island is up: from now on the pop-up may open.
    void onFirebaseMessagingRewardCollected();

    enum Type { gems = 1, dragonEgg = 2 };
    int rewardType = gems;
    int rewardValue = 25;  // gems, or the dragon's kind

private:
    bool isPending = false;
    bool isReady = false;
};

// The value of a key in a list of pairs, empty when it isn't there.
std::string getValueFromKey(std::string_view key, const std::vector<std::string>& pairs,
                            std::string_view separator);
