// The player's profile and islands, and how this build counts prices and levels. There is one player, so the
// members are static; GameApplication joins them to its own, and everybody may read them there.
// The start-up worker fills them while the loading scene plays; from then on they belong to the engine thread.
#pragma once

#include <memory>
#include <vector>

#include "engine/files/Settings.h"
#include "game/app/SettingKeys.h"
#include "game/data/DBScreenInfo.h"

class DBUserInfo;

struct PlayerState {
    static inline std::shared_ptr<DBUserInfo> currentUser;  // there whenever the island is
    static inline std::vector<DBScreenInfo> screens;
    static inline int currentScreenIndex = 0;

    static inline bool bucksOnlyPrices = false;      // coin prices are asked in gems
    static inline bool levelsFollowCampaign = true;  // not the experience

    // Whether he has paid money, ever: who has sees no advertisement that he didn't ask for.
    static bool hasPurchased() { return engine::Settings::getBool(hasPurchasedKey); }

    // The key of the island that is shown; 0 before there is one.
    static int currentScreenId() {
        const bool exists = currentScreenIndex >= 0 && currentScreenIndex < static_cast<int>(screens.size());
        return exists ? screens[currentScreenIndex].screenid : 0;
    }
};
