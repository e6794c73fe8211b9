// The number of videos watched towards a free pack.
#pragma once

#include <string>

struct SummonAdsUnit {
    static constexpr int requiredCount = 10;

    static SummonAdsUnit create(const std::string& name);  // reads it from the settings
    void updateAndSetData();                               // resets a claimed one
    bool isWatchCompleted() const { return watchedCount >= requiredCount; }

    std::string unitName;
    int watchedCount = 0;
    bool claimFlag = false;
};
