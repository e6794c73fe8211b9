// The player's profile and islands, and this build's rules for prices and levels. Static, because there is
// only one player; GameApplication inherits them. Filled by the start-up worker during the loading scene;
// after that, engine thread only.
#pragma once

#include <memory>
#include <vector>

#include "engine/files/Settings.h"
#include "game/app/SettingKeys.h"
#include "game/data/DBScreenInfo.h"

class DBUserInfo;

struct PlayerState {
    static inline std::shared_ptr<DBUserInfo> currentUser;  // not null while the island exists
    static inline std::vector<DBScreenInfo> screens;
    static inline int currentScreenIndex = 0;

    static inline bool bucksOnlyPrices = false;      // prices in coins are charged in gems
    static inline bool levelsFollowCampaign = true;  // player levels follow the campaign, not the experience

    // Whether the player has ever paid money. Then he sees only advertisements that he asks for.
    static bool hasPurchased() { return engine::Settings::getBool(hasPurchasedKey); }

    // The key of the current island; 0 before there is one.
    static int currentScreenId() {
        const bool exists = currentScreenIndex >= 0 && currentScreenIndex < static_cast<int>(screens.size());
        return exists ? screens[currentScreenIndex].screenid : 0;
    }
};
