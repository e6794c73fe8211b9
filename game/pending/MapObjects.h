// What stands on the island grid, not built yet. `create` makes the map object of the record at that position of its
// list (game/data/IslandRecords.h).
#pragma once

#include "engine/scene/Node.h"

class PLOMTiledMap : public engine::Node {
public:
    static PLOMTiledMap* sharedManager() { return nullptr; }
};

class BreedLab : public engine::Node {
public:
    static BreedLab* create(int /*index*/) { return nullptr; }
};

class Colosseum : public engine::Node {
public:
    static Colosseum* create(int /*index*/) { return nullptr; }
};

class Farm : public engine::Node {
public:
    static Farm* create(int /*index*/) { return nullptr; }
};

class Fusion : public engine::Node {
public:
    static Fusion* create(int /*index*/) { return nullptr; }
};

class OuterDecor : public engine::Node {
public:
    static OuterDecor* create(int /*index*/) { return nullptr; }
};

class Nursery : public engine::Node {
public:
    static Nursery* create(int /*index*/) { return nullptr; }
    void loadActiveProductOfIndex(int /*eggIndex*/) {}
};

class Product : public engine::Node {
public:
    static Product* create(int /*index*/) { return nullptr; }
    void updateObjectAtIndex(int /*index*/) {}
};

class ProductLand : public engine::Node {
public:
    static ProductLand* create(int /*index*/) { return nullptr; }
    static void allResetProductAtIndex() {}
};
