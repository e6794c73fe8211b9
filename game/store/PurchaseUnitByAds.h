// How far the player is with a unit that he can earn by watching videos. A copy of what the settings hold.
#pragma once

#include <string>

struct PurchaseUnitByAds {
    static constexpr int neededCount = 50;

    static PurchaseUnitByAds create(const std::string& unitId);  // a damaged record reads as a new one
    bool isWatchCompleted() const { return watchedCount >= neededCount; }
    bool isClaimCompleted() const { return claimedFlag != 0; }
    void updateAndSetData() const;

    std::string unitId = "0";
    int watchedCount = 0, claimedFlag = 0;
};
