// A player of level 1 with some resources and an empty island, and the data of a few dragons and buildings.
#pragma once

#include "game/data/DBActiveDecor.h"
#include "game/data/DBDecorInfo.h"
#include "game/data/DBFarmInfo.h"
#include "game/data/DBFighterEvolve.h"
#include "game/data/DBFighterInfo.h"
#include "game/data/DBFighterUpdate.h"
#include "game/data/DBLevelInfo.h"
#include "game/data/DBMyFarm.h"
#include "game/data/DBMyFighter.h"
#include "game/data/DBMyProduct.h"
#include "game/data/DBMyProductsLand.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBProductsLandInfo.h"
#include "game/data/DBResourceInfo.h"
#include "game/data/DBScreenInfo.h"
#include "game/data/DBSkillInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/data/IslandRecords.h"
#include "game/data/PlayerState.h"
#include "tests/data/TestDatabases.h"

class TestIsland : public TestDatabases {
public:
    // Kinds of dragons. `hidden` is in no list.
    static constexpr int charm = 2830, wisp = 2808, ember = 2802, hidden = 9;

    TestIsland() {
        createTables<DBActiveDecor, DBMyFarm, DBMyFighter, DBMyProduct, DBMyProductsLand, DBResourceInfo,
                     DBScreenInfo, DBUserInfo>(Databases::save);
        createTables<DBDecorInfo, DBFarmInfo, DBFighterEvolve, DBFighterInfo, DBFighterUpdate, DBLevelInfo,
                     DBProductInfo, DBProductsLandInfo, DBSkillInfo>(Databases::design);
        for (const char* rows :
             {"levels VALUES (1,0,0,0), (2,20,100,1), (3,60,200,2), (4,120,300,3)",
              // id, category, name, level, element, rarity, star
              "product_info (productid, categoryid, name, level, element, rarity, star, price) VALUES "
              "(2830,2,'Charm Dragon',1,7,5,1,'1,500;2,10'), (2808,2,'Wisp Dragon',1,7,5,3,'3,25'),"
              "(2802,2,'Ember Dragon',2,2,4,2,'3,20'), (9,1,'Nobody',1,1,5,1,'3,30')",
              "fighter_info (productid, name, power, attack, defence, health, speed, skills, "
              "elemental_value) VALUES "
              "(2830,'Charm',10,50,40,500,30,'8001,8002,8003',25), (2808,'Wisp',11,51,41,501,31,'0',20),"
              "(2802,'Ember',12,52,42,502,32,'8002,8001,8003',20), (9,'Nobody',1,1,1,1,1,'0',1)",
              "fighter_update (fighter_update_id, tier, rarity, power, attack, defence, health, speed) "
              "VALUES "
              "(1,0,5,1,2,3,4,5), (2,1,5,10,20,30,40,50)",
              "fighter_evolve VALUES (1,0,5,'0',10,0,0,0,0,0,0,0,0,0,0,0,0,0,0),"
              "(2,1,5,'4,15',99,100,200,300,400,500,0,0,0,0,0,0,0,0,0),"
              "(3,2,5,'4,1',40,0,0,0,0,0,0,0,0,0,0,0,0,0,0)",
              "skills (skillid, skill_name) VALUES (8001,'Fire Ball'), (8002,'Tidal Wave'), (8003,'Leaf "
              "Whirl')",
              "decor (decorid, themeid, name, width, height) VALUES (986,985,'Nursery',8,8), "
              "(999,999,'Temple',8,8),"
              "(4501,999,'Moving Temple',8,8), (966,965,'Ring',8,8), (982,981,'Arena',8,8), "
              "(1001,99,'Rock',3,3),"
              "(154,1,'Road',2,2), (20,975,'Egg',2,2)",
              "products_land (products_landid, element, name, level_id, buy_coins, buy_bucks, capacity) "
              "VALUES "
              "(7,7,'Magic',3,500,0,4), (2,2,'Fire',1,700,0,4), (30,-1,'Guests',1,0,0,0)",
              "farm_info (farm_id, name, farm_group, price, grow_time, yield, experience, factors) VALUES "
              "(1,'Berries',1,'1,200','1h','2,40',10,'0'), (2,'Odd',1,'1,100;3,5','1m 2s','2,7',10,'0'),"
              "(101,'Farm',0,'1,500','0','0',10,'150_100_100_50'), "
              "(102,'Half',0,'1,500','0','0',10,'100_50_100_100'),"
              "(103,'Plain',0,'1,500','0','0',10,'100_100_100')"})
            Databases::design.run("INSERT INTO " + std::string(rows));
        Databases::save.run(
            "INSERT INTO resources (resid, res_name, amount, bucks_value) VALUES "
            "(1,'coins',1000,1), (2,'foods',50,10), (3,'bucks',20,100), (4,'evo',5,0)");
        Databases::save.run("INSERT INTO screens (screenid, name) VALUES (3,'Village 1'), (4,'Village 2')");
        Databases::save.run("INSERT INTO users VALUES (1,'deviceUDID',0,0,0,1,1,0)");
        PlayerState::screens = DBScreenInfo::select("");
        PlayerState::currentScreenIndex = 0;
        PlayerState::currentUser = std::make_shared<DBUserInfo>(DBUserInfo::create(1));
    }
    ~TestIsland() {
        IslandRecords::activeProducts.clear();
        IslandRecords::eggProducts.clear();
        IslandRecords::productLands.clear();
        IslandRecords::nurseries.clear();
        IslandRecords::farms.clear();
        PlayerState::screens.clear();
        PlayerState::currentUser = nullptr;
        PlayerState::bucksOnlyPrices = false;
        PlayerState::levelsFollowCampaign = true;
    }

    static DBUserInfo& user() { return *PlayerState::currentUser; }

private:
    template <class... Rows>
    static void createTables(Database& database) {
        (createTable<Rows>(database), ...);
    }
};
