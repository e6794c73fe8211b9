// The player's profile. PlayerState::currentUser is the one object that stands for it; every change goes through
// that and is saved at once.
#pragma once

#include "game/data/Row.h"

class DBUserInfo : public SaveRow<DBUserInfo> {
public:
    TABLE(users, integer(uid), text(UDID),
          integer(coins),  // these two only count level rewards; what can be spent is in Resources
          integer(bucks),
          integer(experience),  // all of it, also that of earlier levels
          integer(active_screenid), integer(level), integer(last_visited))

    // Not stored: the experience gained in this level, and the whole way from this level to the next.
    int levelExperience = 0;
    int levelExperienceSpan = 0;

    void setDefaultValue();
    void afterReading() { setExpCurrentAndRemain(); }

    // Also recomputes what depends on the experience. With `notify` the resource bar shows the change.
    bool updateDatabase(bool notify);

    // Sets the level and tells everybody who waits for one: rewards, panels, features that open. Engine thread only
    // once the island is there.
    void updateLevel(int newLevel, bool notify);
    static int experienceNeededForNextLevel(int fromLevel);  // 0 beyond the last

private:
    void setExpCurrentAndRemain();
    void followExperience(bool notify);
};
