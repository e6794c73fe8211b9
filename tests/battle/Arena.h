// The real game, with helpers that put fighters of any kind and level into a battle.
#pragma once

#include "desktop/Scenery.h"
#include "game/battle/AutoTurns.h"
#include "game/campaign/MapData.h"
#include "game/data/ProductData.h"
#include "tests/park/IslandGame.h"

class Arena : public IslandGame {
protected:
    // The cheapest dragons, by which the campaigns are balanced.
    static constexpr int starters[] = {2808, 2801, 2802, 2830, 2803, 2807};

    static void prepare(int battleId) {
        MapData::create(DBBattleInfo::create(battleId).map_id, battleId)->prepareBattle();
    }
    void setRemote(const std::string& key, const std::string& value) {
        program->host().setRemoteValue(key, value);
        program->host().fetchRemoteValues();
        pass(0.1f);
    }
    // A dragon that was fed up to its level has the bonus of its present tier, which one that is made at that level lacks.
    static ProductData::Pointer raised(ProductData::Pointer dragon) {
        DBMyFighter& row = dragon->myFighter;
        auto tier = DBFighterEvolve::create(0, dragon->productInfo.rarity);
        while (tier.level_cap < row.fighter_level)
            tier = DBFighterEvolve::create(tier.tier + 1, dragon->productInfo.rarity);
        row.attack += tier.attack_bonus;
        row.defence += tier.defence_bonus;
        row.health += tier.health_bonus;
        row.speed += tier.speed_bonus;
        return dragon;
    }
    Fighter* enlist(ProductData::Pointer dragon, bool owned) {
        return fighters.emplace_back(std::make_unique<Fighter>(std::move(dragon), owned)).get();
    }
    Fighter* enlist(int kind, int level, bool owned) {
        return enlist(ProductData::createOpponentFighterInDatabase(kind, level, 1, 0), owned);
    }

    std::vector<std::unique_ptr<Fighter>> fighters;
};
