// The player's progress towards a unit that is earned by watching videos. A copy of the stored values.
#pragma once

#include <string>

struct PurchaseUnitByAds {
    static constexpr int neededCount = 50;

    static PurchaseUnitByAds create(const std::string& unitId);  // damaged records are treated as new
    bool isWatchCompleted() const { return watchedCount >= neededCount; }
    bool isClaimCompleted() const { return claimedFlag != 0; }
    void updateAndSetData() const;

    std::string unitId = "0";
    int watchedCount = 0, claimedFlag = 0;
};
