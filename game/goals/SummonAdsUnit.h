// The number of videos watched towards a free pack.
#pragma once

#include <string>

struct SummonAdsUnit {
    static constexpr int requiredCount = 10;

    static SummonAdsUnit create(const std::string& name);  // reads the stored number
    void updateAndSetData();                               // saves the number, or 0 if `claimFlag` is set
    bool isWatchCompleted() const { return watchedCount >= requiredCount; }

    std::string unitName;
    int watchedCount = 0;
    bool claimFlag = false;  // whether the free pack was claimed
};
