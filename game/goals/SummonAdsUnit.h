// How many videos the player has watched towards a free pack.
#pragma once

#include <string>

struct SummonAdsUnit {
    static constexpr int requiredCount = 10;

    static SummonAdsUnit create(const std::string& name);  // as it is saved
    void updateAndSetData();                               // a claimed one begins anew
    bool isWatchCompleted() const { return watchedCount >= requiredCount; }

    std::string unitName;
    int watchedCount = 0;
    bool claimFlag = false;
};
