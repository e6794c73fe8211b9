#include "game/app/LegacySave.h"

#include <algorithm>
#include <map>
#include <string>
#include <vector>

#include "engine/core/Numbers.h"
#include "engine/files/Files.h"
#include "game/app/Texts.h"
#include "game/data/BuildingData.h"
#include "game/data/DBProductInfo.h"
#include "game/data/FarmData.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/data/Resources.h"
#include "game/pending/Campaign.h"
#include "game/pending/Goals.h"

namespace {

constexpr const char* oldFile = "scores-old.sqlite";
constexpr const char* takenFile = "scores-old-taken.sqlite";
constexpr int dragonCategory = 2;
constexpr int eggInNursery = -6;  // an old dragon's c4; later its age, three steps a level

struct OldProduct {
    int key, kind, c4;
    engine::Vec2 cell;
};

bool isDragon(int kind) {
    return kind != 0 && DBProductInfo::create(kind).productid == kind;
}

engine::Vec2 cellIn(const Statement& row, int column) {
    return {static_cast<float>(row.integer(column)), static_cast<float>(row.integer(column + 1))};
}

void raise(int resource, int oldAmount) {
    const int missing = oldAmount - Resources::sharedManager()->amountOfResource(resource);
    if (missing > 0) Resources::sharedManager()->addResource(resource, missing, false);
}

void takeResources() {
    Database& old = Databases::legacy;
    raise(ResourceId::coins, old.integer("SELECT max(coins) FROM users"));
    raise(ResourceId::bucks, old.integer("SELECT max(bucks) FROM users"));
    raise(ResourceId::foods, old.integer("SELECT amount FROM resources WHERE resid=2"));
}

void takeBuildings() {
    for (const DBActiveDecor& row : DBActiveDecor::allOld()) {
        if (DBDecorInfo::create(row.decorid).decorid == 0) continue;
        DecorData::createDecorInDatabase(row.decorid,
                                         {static_cast<float>(row.tilex), static_cast<float>(row.tiley)}, 0);
    }
}

// An egg goes to a free place in a nursery. Without one it hatches at once, so that nothing is lost.
void takeEgg(int kind) {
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

std::map<int, OldProduct> oldProducts() {
    std::map<int, OldProduct> products;
    Statement row(Databases::legacy,
                  "SELECT active_productid, productid, c4, tilex, tiley FROM active_products");
    while (row.next()) {
        products[row.integer(0)] = {row.integer(0), row.integer(1), row.integer(2), cellIn(row, 3)};
    }
    return products;
}

void takeEggsAndFarms(const std::map<int, OldProduct>& products) {
    for (const auto& [key, product] : products) {
        if (isDragon(product.kind)) {
            const int category =
                Databases::legacy.integer("SELECT categoryid FROM products WHERE productid=?", product.kind);
            if (category == dragonCategory && product.c4 == eggInNursery) takeEgg(product.kind);
        } else if (DBFarmInfo::create(product.kind).farm_id != 0) {
            FarmData::createFarmInDatabase(product.kind, product.cell);
        }
    }
}

void takeHabitats(const std::map<int, OldProduct>& products) {
    Statement row(Databases::legacy,
                  "SELECT product_landid, active_productid, tilex, tiley FROM active_products_land");
    while (row.next()) {
        const size_t lands = IslandRecords::productLands.size();
        ProductLandData::createProductLandInDatabase(row.integer(0), cellIn(row, 2));
        const bool placed = IslandRecords::productLands.size() > lands;
        std::string dragons;
        row.read(1, dragons);
        for (const std::string& piece : componentsSeparatedByString(dragons, ",")) {
            const auto found = products.find(engine::toInt(piece));
            if (found == products.end() || !isDragon(found->second.kind)) continue;
            const int level = std::max(found->second.c4 / 3 + 1, 1);
            if (!ProductData::createProductInDatabase(found->second.kind, false, level, "") || !placed)
                continue;
            ProductLandData::addProductInProductLand(
                static_cast<int>(IslandRecords::activeProducts.size()) - 1, static_cast<int>(lands));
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
        Goal::checkGoalCompletion(goal.integer(0), key, goal.integer(1), false);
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

    Transaction takeover(Databases::save);
    takeResources();
    takeBuildings();
    const auto products = oldProducts();
    takeEggsAndFarms(products);
    takeHabitats(products);
    completeCampaignAndGoals(std::max(Databases::legacy.integer("SELECT max(level) FROM users"), 1));
    const bool done = takeover.commit();

    Databases::legacy.close();
    if (done) engine::Files::rename(path, engine::Files::pathToWrite(takenFile));
    return done;
}
