// A VIP level: its points and benefits. The save lists the levels, the game's own tables have their values.
#pragma once

#include "game/data/Row.h"

class DBVIPInfo : public SaveRow<DBVIPInfo> {
public:
    TABLE(vip_info, integer(vip_id),  // starts at 0; shown to players plus one
          text(vip_name), integer(vip_reach_points), text(vip_unlock_bonus), text(vip_description),
          text(battle_reward),  // extra loot in percent, as a resource list; "0" for none
          integer(battle_energy), integer(battle_refill_time), integer(daily_bonus),
          integer(jigsaw_claim_slot), integer(tevern_spin_slot), integer(inapp_pack_chest),
          integer(inapp_bucks), integer(reduced_time), text(c1), text(c2), text(c3), text(c4), text(c5),
          text(c6), text(c7), text(c8), text(c9))

    void afterReading();

    // Read once. Skips levels that are missing in the game's own tables.
    static const std::vector<DBVIPInfo>& loadAllVIPInfo();
};
