// The changes after a victory in a campaign: marks the battle as won, unlocks the next battle or map, and
// raises the player's level in the first campaign. Call it inside a Trade, together with the victory's other
// writes.
#pragma once

#include <optional>

#include "game/app/BattleType.h"

class MapData;

struct CampaignProgress {
    // Both store a victory in the selected battle of `fought`.
    static void updateBattleCampaign(MapData& fought);
    static void updateBattleCampaign2Data(MapData& fought);

    // Returns the index of the battle unlocked by the last victory, for the map's animation. Empty if it has
    // been returned before.
    static std::optional<int> takeNewlyUnlocked(BattleType campaign);
};
