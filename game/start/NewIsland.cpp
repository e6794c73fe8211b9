#include "game/start/NewIsland.h"

#include "game/data/BuildingData.h"
#include "game/data/PlayerState.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"

namespace {

struct Place {
    int decorId, tileX, tileY;
};

constexpr int firstDragon = 2830;
constexpr int firstHabitat = 7;
constexpr engine::Vec2 firstHabitatCell = {101, 102};

// The nursery, the breeding house, the fusion building and the arena.
constexpr Place buildings[] = {{firstNurseryDecorId, 93, 94}, {999, 111, 96}, {966, 69, 71}, {982, 60, 93}};

// clang-format off
constexpr Place treesAndRocks[] = {
    {1001, 27, 42}, {1001, 27, 25}, {1001, 46, 30}, {1003, 18, 40}, {1003, 11, 36}, {1003, 13, 34},
    {1003, 16, 33}, {1003, 22, 34}, {1003, 21, 27}, {1003, 14, 27}, {1003, 11, 28}, {1003, 12, 23},
    {1003, 11, 19}, {1003, 11, 16}, {1003, 18, 20}, {1003, 14, 16}, {1003, 16, 13}, {1003, 19, 13},
    {1003, 21, 18}, {1003, 24, 15}, {1003, 21, 10}, {1003, 26, 10}, {1003, 29, 16}, {1003, 15, 24},
    {1003, 14, 19}, {1003, 23, 24}, {1003, 28, 21}, {1003, 32, 16}, {1003, 30, 10}, {1003, 33, 10},
    {1003, 36, 14}, {1003, 37, 10}, {1003, 41, 12}, {1003, 46, 14}, {1003, 46, 18}, {1003, 41, 18},
    {1001, 42, 56}, {1003, 33, 60}, {1003, 33, 53}, {1003, 35, 57}, {1002, 72, 48}, {1002, 103, 53},
    {1002, 88, 48}, {1002, 85, 42}, {1002, 91, 42}, {1002, 97, 42}, {1002, 96, 50}, {1005, 103, 47},
    {1004, 82, 46}, {1001, 87, 63}, {1001, 96, 53}, {1001, 124, 46}, {1001, 144, 44}, {1006, 119, 41},
    {1006, 129, 22}, {1006, 149, 28}, {1005, 144, 22}, {1005, 137, 32}, {1005, 129, 34}, {1004, 124, 26},
    {1004, 133, 20}, {1004, 155, 28}, {1002, 153, 47}, {1002, 144, 37}, {1002, 125, 40}, {1002, 114, 51},
    {1002, 81, 104}, {1002, 86, 112}, {1002, 93, 74}, {1002, 99, 74}, {1002, 117, 89}, {1002, 107, 82},
    {1001, 115, 93}, {1006, 87, 82}, {1001, 49, 155}, {1001, 36, 153}, {1001, 28, 146}, {1001, 25, 134},
    {1001, 28, 130}, {1001, 29, 134}, {1001, 35, 125}, {1001, 40, 121}, {1001, 35, 138}, {1001, 48, 146},
    {1001, 52, 123}, {1001, 54, 131}, {1001, 56, 142}, {1001, 86, 130}, {1001, 79, 136},
    {1001, 84, 136}, {1006, 28, 111}, {1002, 35, 111}, {1002, 34, 105}, {1004, 32, 99}, {1006, 43, 95},
    {1002, 49, 100}, {1002, 37, 95}, {1004, 46, 85}, {1001, 55, 98}, {1006, 53, 80}, {1002, 59, 78},
    {1002, 70, 63}, {1006, 62, 63}, {1001, 58, 72}, {1005, 41, 86}, {1002, 142, 159}, {1002, 151, 165},
    {1002, 145, 165}, {1002, 136, 160}, {1002, 134, 140}, {1006, 134, 146}, {1002, 140, 138},
    {1005, 140, 148}, {1002, 147, 143}, {1006, 149, 134}, {1006, 160, 128}, {1004, 170, 145},
    {1001, 136, 151}, {1001, 159, 159},
};
// clang-format on

void placeTreeOrRock(const Place& place) {
    const DBDecorInfo info = DBDecorInfo::create(place.decorId);
    if (info.decorid == 0) return;
    DBActiveDecor row = DBActiveDecor::create();
    row.decorid = place.decorId;
    row.screenid = PlayerState::currentScreenId();
    row.tilex = place.tileX;
    row.tiley = place.tileY;
    row.zindex = drawOrderOnGrid(place.tileX, place.tileY, info.width, info.height);
    row.insertIntoDatabase();
}

}  // namespace

void addDefaultObjects() {
    // Restores a missing nursery to an existing island, without adding anything twice.
    if (Databases::save.integer(
            "SELECT (SELECT count(*) FROM my_products_land) + (SELECT count(*) FROM active_decor)") > 0) {
        const Place& nursery = buildings[0];
        return DecorData::createDecorInDatabase(nursery.decorId, {float(nursery.tileX), float(nursery.tileY)},
                                                0);
    }
    ProductData::createProductInDatabase(firstDragon, false, 1, "");
    ProductLandData::createProductLandInDatabase(firstHabitat, firstHabitatCell);
    if (!IslandRecords::activeProducts.empty() && !IslandRecords::productLands.empty()) {
        ProductLandData::addProductInProductLand(static_cast<int>(IslandRecords::activeProducts.size()) - 1,
                                                 static_cast<int>(IslandRecords::productLands.size()) - 1);
    }
    for (const Place& place : buildings) {
        DecorData::createDecorInDatabase(place.decorId, {float(place.tileX), float(place.tileY)}, 0);
    }
    for (const Place& place : treesAndRocks) placeTreeOrRock(place);
}
