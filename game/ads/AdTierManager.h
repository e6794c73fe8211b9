// Counts the videos of all runs whose receiver left the reward unclaimed. Tier 1 begins at 5 videos, each
// further tier at twice as many. Currently the tier is unused.
#pragma once

class AdTierManager {
public:
    static AdTierManager* sharedManager();
    void init();

    int getAdSeen() const;
    void setAdSeen(int count);
    void adCountIncrement() { setAdSeen(getAdSeen() + 1); }
    int getTier() const;
};
