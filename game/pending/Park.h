// Parts of the island that are not built yet.
#pragma once

#include "engine/scene/Node.h"

class SoundPanel {
public:
    static void setSoundVolume() {}
};

class InAppLand : public engine::Node {
public:
    static void restoreInAppIsland() {}
};

// Buildings on the grid. `create` makes the map object of the record at that position of its list.
class BreedLab : public engine::Node {
public:
    static BreedLab* create(int /*index*/) { return nullptr; }
};

class Colosseum : public engine::Node {
public:
    static Colosseum* create(int /*index*/) { return nullptr; }
};

class Fusion : public engine::Node {
public:
    static Fusion* create(int /*index*/) { return nullptr; }
};
