#include "game/data/BuildingData.h"

#include <algorithm>
#include <set>

#include "engine/core/Numbers.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/data/IslandGrid.h"
#include "game/data/PlayerState.h"
#include "game/data/ProductData.h"
#include "game/data/Trade.h"

namespace {

const int roadDecorId = 154;
const int firstUnloadedDecorId = 9000;  // objects from this decorid on aren't loaded

// Adds the record of a placed object to the list of its kind.
void addRecord(DBActiveDecor row) {
    switch (DBDecorInfo::create(row.decorid).themeid) {
        case DBDecorInfo::colosseum:
            return ColosseumData::add(std::move(row));
        case DBDecorInfo::breedLab:
            return BreedLabData::add(std::move(row));
        case DBDecorInfo::nursery:
            return NurseryData::add(std::move(row));
        case DBDecorInfo::treeOrRock:
            return OuterDecorData::add(std::move(row));
        case DBDecorInfo::fusionBuilding:
            return FusionData::add(std::move(row));
        default:
            IslandRecords::decors.push_back(std::make_shared<DecorData>(std::move(row)));
            Trade::onRollback(
                [added = IslandRecords::decors.back()] { std::erase(IslandRecords::decors, added); });
    }
}

}  // namespace

int NurseryData::freeSlotIndex() const {
    std::set<int> taken;
    for (const auto& egg : IslandRecords::eggProducts) {
        const auto place = componentsSeparatedByString(egg->myProduct.c1, ",");
        if (place.size() == 2 && engine::toInt(place[0]) == activeDecor.active_decorid)
            taken.insert(engine::toInt(place[1]));
    }
    for (int slot = 0; slot < activeDecor.roadID; ++slot)
        if (!taken.count(slot)) return slot;
    return -1;
}

void DecorData::reloadDecorData() {
    IslandRecords::decors.clear();
    IslandRecords::outerDecors.clear();
    IslandRecords::nurseries.clear();
    IslandRecords::breedLabs.clear();
    IslandRecords::fusions.clear();
    IslandRecords::colosseums.clear();
    for (auto& row : DBActiveDecor::select("WHERE screenid=? AND decorid<? AND c2=0",
                                           PlayerState::currentScreenId(), firstUnloadedDecorId))
        if (row.decorid != BreedLabData::animatedBreedLab) addRecord(std::move(row));
}

void DecorData::createDecorInDatabase(int decorId, engine::Vec2 cell, int eggKind) {
    const auto info = DBDecorInfo::create(decorId);
    // Stored at scale 1, so that the save doesn't depend on the screen size.
    const engine::Vec2 point = IslandGrid::pointOfCell(cell);
    auto row = DBActiveDecor::create();
    row.decorid = info.decorid;
    row.screenid = PlayerState::currentScreenId();
    row.positionx = static_cast<int>(point.x);
    row.positiony = static_cast<int>(point.y);
    row.tilex = static_cast<int>(cell.x);
    row.tiley = static_cast<int>(cell.y);
    const float halfWidth = info.width / 2, halfHeight = info.height / 2;  // rounded down to whole cells
    row.zindex = static_cast<int>(cell.x - halfWidth + cell.y - halfHeight - 10);
    if (info.themeid == DBDecorInfo::nursery) row.roadID = TagManager::maxNuserySlot();
    if (decorId == roadDecorId) row.roadID = roadDecorId;
    if (info.themeid == DBDecorInfo::eggDecoration) row.c5 = eggKind;
    if (row.insertIntoDatabase()) addRecord(std::move(row));
}
