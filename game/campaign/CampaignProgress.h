// What a victory changes in a campaign: the battle is won, the next one or the next map opens, and the first campaign
// raises the player's level. Call it among the writes of a Trade, with whatever else the victory brings.
#pragma once

#include <optional>

#include "game/app/BattleType.h"

class MapData;

struct CampaignProgress {
    // Both for the selected battle of the record.
    static void updateBattleCampaign(MapData& fought);
    static void updateBattleCampaign2Data(MapData& fought);

    // The place on its map of the battle that the last victory opened. Told only once, for the map to celebrate it.
    static std::optional<int> takeNewlyUnlocked(BattleType campaign);
};
