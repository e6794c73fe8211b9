// The player's profile. Change it only through PlayerState::currentUser, then call updateDatabase.
#pragma once

#include "game/data/Row.h"

class DBUserInfo : public SaveRow<DBUserInfo> {
public:
    TABLE(users, integer(uid), text(UDID),
          integer(coins),  // sum of all level rewards, like `bucks`; the spendable amounts are in Resources
          integer(bucks),
          integer(experience),  // the total, including that of earlier levels
          integer(active_screenid), integer(level), integer(last_visited))

    // Not stored: the experience gained in this level, and the amount between this level and the next.
    int levelExperience = 0;
    int levelExperienceSpan = 0;

    void setDefaultValue();
    void afterReading() { setExpCurrentAndRemain(); }

    // Saves the profile and updates what depends on the experience; with `notify` also the resource bar.
    bool updateDatabase(bool notify);

    // Sets the level, grants its reward and notifies panels and features that depend on it. Once the island
    // exists, engine thread only.
    void updateLevel(int newLevel, bool notify);
    static int experienceNeededForNextLevel(int fromLevel);  // 0 at the last level

private:
    void setExpCurrentAndRemain();
    void updateLevelFromExperience(bool notify);
};
