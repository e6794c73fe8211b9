// Counts rewarded videos over all runs. The tier rises by one each time the count doubles.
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
