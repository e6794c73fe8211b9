// The records of buildings, decorations, trees and rocks. Each kind has its own class and list and,
// except for plain decorations, its own map object.
// DecorData loads and places all of them.
#pragma once

#include "engine/core/Geometry.h"
#include "game/data/DBActiveDecor.h"
#include "game/data/DBDecorInfo.h"
#include "game/data/IslandRecords.h"
#include "game/data/PlacedRecord.h"

class BreedLab;
class Colosseum;
class Fusion;
class Nursery;
class OuterDecor;

// The row of a placed object and the row of its kind.
struct PlacedDecor {
    explicit PlacedDecor(DBActiveDecor row)
        : activeDecor(std::move(row)), decorInfo(DBDecorInfo::create(activeDecor.decorid)) {}

    int drawOrder() const {
        return drawOrderOnGrid(activeDecor.tilex, activeDecor.tiley, decorInfo.width, decorInfo.height);
    }

    DBActiveDecor activeDecor;
    DBDecorInfo decorInfo;
};

// The base of the records with a map object.
template <class Self, class MapObject>
class BuildingRecord : public PlacedDecor, public PlacedRecord<Self, MapObject> {
public:
    using PlacedDecor::PlacedDecor;
    static void add(DBActiveDecor row) {
        PlacedRecord<Self, MapObject>::append(std::make_shared<Self>(std::move(row)));
    }
};

class NurseryData : public BuildingRecord<NurseryData, Nursery> {
public:
    using BuildingRecord::BuildingRecord;
    static auto& records() { return IslandRecords::nurseries; }
    static void restoreNursery() { makeMapObjects(); }

    // The lowest free egg slot; -1 when all are taken.
    int freeSlotIndex() const;
};

class BreedLabData : public BuildingRecord<BreedLabData, BreedLab> {
public:
    // The decorid of a temporary breeding house: reloadDecorData skips it, so it is gone after a restart.
    static constexpr int animatedBreedLab = 4501;

    using BuildingRecord::BuildingRecord;
    static auto& records() { return IslandRecords::breedLabs; }
    static void restoreBreedLab() { makeMapObjects(); }
    bool isAnimatedBreedLab() const { return decorInfo.decorid == animatedBreedLab; }
};

class FusionData : public BuildingRecord<FusionData, Fusion> {
public:
    using BuildingRecord::BuildingRecord;
    static auto& records() { return IslandRecords::fusions; }
    static void restoreFusion() { makeMapObjects(); }
};

class ColosseumData : public BuildingRecord<ColosseumData, Colosseum> {
public:
    using BuildingRecord::BuildingRecord;
    static auto& records() { return IslandRecords::colosseums; }
    static void restoreColosseum() { makeMapObjects(); }
};

// A tree or rock.
class OuterDecorData : public BuildingRecord<OuterDecorData, OuterDecor> {
public:
    using BuildingRecord::BuildingRecord;
    static auto& records() { return IslandRecords::outerDecors; }
    static void restoreOuterDecor() { makeMapObjects(); }
};

// A plain decoration without a map object.
class DecorData : public PlacedDecor {
public:
    using PlacedDecor::PlacedDecor;

    // Loads all objects on the current island into the lists of their kinds.
    static void reloadDecorData();
    // Places a new object at a cell. `eggKind` is the kind of dragon whose egg an egg decoration shows; 0 for
    // other objects.
    static void createDecorInDatabase(int decorId, engine::Vec2 cell, int eggKind);
};
