// The real game, with helpers that put fighters of any kind and level into a battle.
#pragma once

#include <fstream>
#include <map>
#include <sstream>

#include "desktop/SceneSetup.h"
#include "game/battle/AutoTurns.h"
#include "game/data/MapData.h"
#include "game/data/ProductData.h"
#include "game/data/Trade.h"
#include "game/market/DragonCare.h"
#include "tests/park/IslandGame.h"

class Arena : public IslandGame {
protected:
    // The cheapest dragons, which are the basis for balancing the campaigns.
    static constexpr int starters[] = {2830, 2808, 2801, 2802, 2803, 2807};
    static constexpr int highestLevel = 60;  // to which the starters are raised

    static void prepare(int battleId) {
        MapData::create(DBBattleInfo::create(battleId).map_id, battleId)->prepareBattle();
    }
    void setRemote(const std::string& key, const std::string& value) {
        program->host().setRemoteValue(key, value);
        program->host().fetchRemoteValues();
        pass(0.1f);
    }
    // Feeds and evolves a dragon up to a level. Its values differ from those of one created at that level.
    static void raise(ProductData& dragon, int level) {
        for (const int resource : {ResourceId::coins, ResourceId::foods, ResourceId::bucks})
            ASSERT_TRUE(amount(resource) > plenty || Trade::grant(resource, 2 * plenty, {}));
        while (dragon.myProduct.my_level < level)
            ASSERT_TRUE(DragonCare::levelUp(dragon, DragonCare::levelUpPrice(dragon)) ||
                        DragonCare::evolve(dragon));
    }
    // The first `count` starters, as they were when they reached the level.
    ProductData::List startersAt(int level, size_t count = std::size(starters)) {
        if (startersByLevel.empty()) raiseStarters();
        return {startersByLevel.at(level).begin(), startersByLevel.at(level).begin() + count};
    }
    // The dragons that a player typically has when he wins the battles up to `battle`.
    struct UsualTeam {
        int battle;
        ProductData::List dragons;
    };

    std::vector<UsualTeam> usualTeams() {
        std::vector<UsualTeam> teams;
        std::ifstream table(SOURCE_ROOT "assets/data/usual-teams.tsv");
        for (std::string line; std::getline(table, line);) {
            std::istringstream row(line);
            UsualTeam team{};
            if (!(row >> team.battle)) continue;  // the header
            std::string name;
            for (int level = 0; std::getline(row >> std::ws, name, ' ') && row >> level; row.ignore()) {
                EXPECT_EQ(SceneSetup::addDragon(name, 1), "");
                team.dragons.push_back(ProductData::allActiveProductData().back());
                raise(*team.dragons.back(), level);
            }
            teams.push_back(std::move(team));
        }
        return teams;
    }

    Fighter* addFighter(ProductData::Pointer dragon, bool owned) {
        return fighters.emplace_back(std::make_unique<Fighter>(std::move(dragon), owned)).get();
    }
    Fighter* addFighter(int kind, int level, bool owned) {
        return addFighter(ProductData::createOpponentFighterInDatabase(kind, level, 1, 0), owned);
    }

    std::vector<std::unique_ptr<Fighter>> fighters;

private:
    static constexpr int plenty = 1'000'000;

    void raiseStarters() {
        for (const int kind : starters) {
            ASSERT_EQ(SceneSetup::addDragon(std::to_string(kind), 1), "");
            const ProductData::Pointer dragon = ProductData::allActiveProductData().back();
            for (int level = 1; level <= highestLevel; ++level) {
                raise(*dragon, level);
                startersByLevel[level].push_back(std::make_shared<ProductData>(*dragon));
            }
        }
    }

    std::map<int, ProductData::List> startersByLevel;
};
