// What the records of habitats, farms and buildings share: a list on the island, and a map object each.
// A map object knows its record by the position in the list, so the order stays while map objects exist.
// Self names its list `records()` and tells the object's place in the drawing order, `drawOrder()`.
#pragma once

#include <memory>
#include <vector>

#include "engine/core/Ref.h"

template <class Self, class MapObject>
class PlacedRecord {
public:
    // Belongs to the scene. Empty until the island is built.
    engine::WeakPtr<MapObject> node;

protected:
    // Once the island is there, a new record gets its map object as soon as its row is final.
    static void append(std::shared_ptr<Self> record);
    static void makeMapObjects();

private:
    static void makeMapObject(std::size_t index);  // in game/park/MapObjects.cpp
};

// Objects nearer to the player's eye come later. Measured from the middle of the footprint.
inline int drawOrderOnGrid(int tileX, int tileY, int width, int height) {
    return tileX + tileY - width / 2 - height / 2 - 10;
}
