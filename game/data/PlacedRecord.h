// Base of the records of habitats, farms and buildings: each is in a list and has a map object. Map objects
// refer to their record by its index in the list, so the order must not change while they exist. Derived
// classes provide their list as `records()` and the object's z-order as `drawOrder()`.
#pragma once

#include <memory>
#include <vector>

#include "engine/core/Ref.h"

template <class Self, class MapObject>
class PlacedRecord {
public:
    // The record's map object, owned by the scene. Empty until the island is built.
    engine::WeakPtr<MapObject> node;

protected:
    // Adds a record. Once the island is built, the record gets its map object when its row is committed.
    static void append(std::shared_ptr<Self> record);
    static void makeMapObjects();

private:
    static void makeMapObject(std::size_t index);  // defined in game/park/MapObjects.cpp
};

// Returns the z-order of an object from its cell and its size in cells: objects nearer to the viewer are
// drawn later. Calculated for the centre of the occupied cells.
inline int drawOrderOnGrid(int tileX, int tileY, int width, int height) {
    return tileX + tileY - width / 2 - height / 2 - 10;
}
