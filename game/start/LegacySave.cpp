#include "game/start/LegacySave.h"

#include <algorithm>
#include <string>
#include <vector>

#include "engine/core/Numbers.h"
#include "engine/files/Files.h"
#include "game/app/Texts.h"
#include "game/data/BuildingData.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/data/FarmData.h"
#include "game/data/MapData.h"
#include "game/data/OldSave.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/data/Resources.h"
#include "game/goals/Goal.h"

namespace {

constexpr const char* oldFile = "scores-old.sqlite";
constexpr const char* migratedFile = "scores-old-taken.sqlite";
constexpr int oldDragonCategory = 2;

using OldProducts = std::vector<DBActiveProduct>;

bool isCurrentDragonKind(int kind) {
    return kind != 0 && DBProductInfo::create(kind).productid == kind;
}

template <class Row>
engine::Vec2 cellOf(const Row& row) {
    return {static_cast<float>(row.tilex), static_cast<float>(row.tiley)};
}

void raiseResourceTo(int resource, int oldAmount) {
    const int missing = oldAmount - Resources::sharedManager()->amountOfResource(resource);
    if (missing > 0) Resources::sharedManager()->addResource(resource, missing, false);
}

// Returns the level that the player had reached.
int migrateProfile() {
    int level = 1;
    for (const DBUserInfo& profile : DBUserInfo::allOld()) {
        raiseResourceTo(ResourceId::coins, profile.coins);
        raiseResourceTo(ResourceId::bucks, profile.bucks);
        level = std::max(level, profile.level);
    }
    raiseResourceTo(ResourceId::foods, DBOldResource::create(ResourceId::foods).amount);
    return level;
}

void migrateBuildings() {
    for (const DBActiveDecor& row : DBActiveDecor::allOld()) {
        if (DBDecorInfo::create(row.decorid).decorid == 0) continue;
        DecorData::createDecorInDatabase(row.decorid, cellOf(row), 0);
    }
}

// An egg gets a free slot in a nursery. Without one it hatches at once, so that it isn't lost.
void migrateEgg(int kind) {
    for (const auto& nursery : IslandRecords::nurseries) {
        const int slot = nursery->freeSlotIndex();
        if (slot < 0) continue;
        const std::string place =
            std::to_string(nursery->activeDecor.active_decorid) + "," + std::to_string(slot);
        ProductData::createProductInDatabase(kind, true, 0, place);
        return;
    }
    ProductData::createProductInDatabase(kind, false, 1, "");
}

void migrateEggsAndFarms(const OldProducts& products) {
    for (const DBActiveProduct& product : products) {
        if (isCurrentDragonKind(product.productid)) {
            const bool isEgg = product.c4 == DBActiveProduct::eggInNursery &&
                               DBProducts::create(product.productid).categoryid == oldDragonCategory;
            if (isEgg) migrateEgg(product.productid);
        } else if (DBFarmInfo::create(product.productid).farm_id != 0) {
            FarmData::createFarmInDatabase(product.productid, cellOf(product));
        }
    }
}

// The new dragon moves into the habitat with this index; with -1 it waits for one.
void migrateDragon(const DBActiveProduct& product, int land) {
    const int level = std::max(product.c4 / 3 + 1, 1);  // three old levels become one
    if (!ProductData::createProductInDatabase(product.productid, false, level, "") || land < 0) return;
    const int dragon = static_cast<int>(IslandRecords::activeProducts.size()) - 1;
    ProductLandData::addProductInProductLand(dragon, land);
}

void migrateHabitats(const OldProducts& products) {
    for (const DBActiveProductsLand& old : DBActiveProductsLand::allActiveProductLands()) {
        const size_t landCount = IslandRecords::productLands.size();
        ProductLandData::createProductLandInDatabase(old.product_landid, cellOf(old));
        const int land = IslandRecords::productLands.size() > landCount ? static_cast<int>(landCount) : -1;
        for (const std::string& piece : componentsSeparatedByString(old.active_productid, ",")) {
            const int key = engine::toInt(piece);
            for (const DBActiveProduct& product : products) {
                if (product.active_productid == key && isCurrentDragonKind(product.productid))
                    migrateDragon(product, land);
            }
        }
    }
}

void completeCampaignAndGoals(int level) {
    MapData::setCompleteMapDataToBattle(level - 1, false);
    Goal::sharedManager()->findAllGoal();
    Statement goal(Databases::design,
                   "SELECT type, steps, key FROM goal_info WHERE disable=0 AND goal_level<=?");
    goal.bind(level);
    while (goal.next()) {
        std::string key;
        goal.read(2, key);
        Goal::checkGoalCompletion(static_cast<GoalType>(goal.integer(0)), key, goal.integer(1), false);
    }
}

}  // namespace

bool LegacySave::isOldUser() {
    return Databases::save.integer(
               "SELECT count(*) FROM sqlite_master WHERE type='table' AND name='active_products'") > 0;
}

bool LegacySave::updateOldDataToNewDatabase() {
    const std::string path = engine::Files::pathToWrite(oldFile);
    if (!isOldUser() || !Databases::legacy.open(path, Database::Use::readOnly)) return false;

    Transaction migration(Databases::save);
    const int level = migrateProfile();
    migrateBuildings();
    const OldProducts products = DBActiveProduct::allActiveProducts();
    migrateEggsAndFarms(products);
    migrateHabitats(products);
    completeCampaignAndGoals(level);
    const bool done = migration.commit();

    Databases::legacy.close();
    if (done) engine::Files::rename(path, engine::Files::pathToWrite(migratedFile));
    return done;
}
