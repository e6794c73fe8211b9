#include "desktop/SceneSetup.h"

#include <optional>

#include "engine/app/Stage.h"
#include "game/campaign/CampaignProgress.h"
#include "game/data/BuildingData.h"
#include "game/data/Databases.h"
#include "game/data/FarmData.h"
#include "game/data/IslandRecords.h"
#include "game/data/MapData.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/park/GameNode.h"
#include "game/park/LevelUpShow.h"
#include "game/park/PLOMRateApp.h"
#include "game/park/PLOMTiledMap.h"
#include "game/park/ProductLand.h"

namespace {

constexpr int farthestPlace = 90;  // distance from the middle of the screen, in cells
const std::string noIsland = "there is no island yet";

int dragonKind(const std::string& kind) {
    return Databases::design.integer(
        "SELECT productid FROM fighter_info WHERE ?1 IN (CAST(productid AS TEXT), name, name || ' Dragon')",
        kind);
}

// Searches in growing squares around the middle of the screen. Returns the `last` cell of the first free
// Footprint; empty when there is none.
std::optional<Cell> freePlace(int width, int height) {
    const PLOMTiledMap& map = *PLOMTiledMap::sharedManager();
    const Footprint middle =
        Footprint{{}, width, height}.aroundCell(map.tilePosFromLocation(Stage::windowSize().middle()));
    for (int distance = 0; distance <= farthestPlace; ++distance)
        for (int x = -distance; x <= distance; ++x)
            for (int y = -distance; y <= distance; y += std::abs(x) == distance ? 1 : 2 * distance)
                if (const Cell last = middle.last + Cell{x, y}; map.isFree(middle.movedTo(last))) return last;
    return std::nullopt;
}

template <class Info, class Create>
std::string createOnFreeGround(int kind, Create create) {
    const Info info = Info::create(kind);
    const auto cell = freePlace(info.width, info.height);
    if (!cell) return "the island has no room for it";
    create(kind, Vec2{static_cast<float>(cell->x), static_cast<float>(cell->y)});
    return {};
}

}  // namespace

std::string SceneSetup::addDragon(const std::string& kind, int level, int habitat) {
    if (!IslandRecords::islandSceneReady) return noIsland;
    if (level < 1) return "levels begin at 1";
    const auto& habitats = IslandRecords::productLands;
    if (habitat < 0 || habitat > std::ssize(habitats))
        return "there is no habitat " + std::to_string(habitat);
    if (!ProductData::createProductInDatabase(dragonKind(kind), false, level, ""))
        return "there is no dragon " + kind;
    if (habitat > 0)
        habitats[habitat - 1]->node->addDragon(static_cast<int>(IslandRecords::activeProducts.size()) - 1);
    return {};
}

std::string SceneSetup::addEgg(const std::string& kind) {
    if (!IslandRecords::islandSceneReady) return noIsland;
    if (IslandRecords::nurseries.at(IslandRecords::eggNurseryIndex)->freeSlotIndex() < 0)
        return "the nursery is full";
    return ProductData::createProductInDatabase(dragonKind(kind), true, 1, "") ? ""
                                                                               : "there is no dragon " + kind;
}

std::string SceneSetup::build(const std::string& name) {
    if (!IslandRecords::islandSceneReady) return noIsland;
    GameNode::cancelPlacing();  // because a building that is being placed relies on its free ground
    Database& design = Databases::design;
    if (const int kind = design.integer("SELECT products_landid FROM products_land WHERE name = ?", name))
        return createOnFreeGround<DBProductsLandInfo>(kind, ProductLandData::createProductLandInDatabase);
    if (const int kind = design.integer("SELECT farm_id FROM farm_info WHERE name = ? AND width > 0", name))
        return createOnFreeGround<DBFarmInfo>(kind, FarmData::createFarmInDatabase);
    if (const int kind = design.integer("SELECT decorid FROM decor WHERE name = ?", name))
        return createOnFreeGround<DBDecorInfo>(
            kind, [](int id, Vec2 cell) { return DecorData::createDecorInDatabase(id, cell, 0); });
    return "there is no building " + name;
}

std::string SceneSetup::reachBattle(int battleId) {
    if (!IslandRecords::islandSceneReady) return noIsland;
    const BattleType campaign = DBMapInfo::getMapInfo(DBBattleInfo::create(battleId).map_id).battleType();
    if (campaign != BattleType::Campaign && campaign != BattleType::Campaign2)
        return "no campaign has such a battle";
    const auto current = [campaign] { return MapData::current(campaign, false); };
    if (current()->currentBattleId() > battleId) return "that battle is won already";
    if (campaign == BattleType::Campaign) {
        MapData::setCompleteMapDataToBattle(battleId - 1, true);
        if (auto* levelUp = StorePanel::findOpen<LevelUpShow>()) levelUp->close();
        PLOMRateApp::setAppRatingPopUpShownValue(0);
    }
    while (current()->currentBattleId() < battleId) CampaignProgress::updateBattleCampaign2Data(*current());
    return {};
}
