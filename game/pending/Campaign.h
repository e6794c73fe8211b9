// Campaigns and the tower, not built yet.
#pragma once

#include "engine/scene/Node.h"

class MapData {
public:
    static MapData* getCurrentMapData(bool /*rebuild*/) { return nullptr; }
    static void setCompleteMapDataToBattle(int /*battle*/, bool /*flag*/) {}
    int currentBattleId() const { return 0; }  // the campaign battle that the player has reached
};

class MapDesign : public engine::Node {
public:
    static MapDesign* sharedManager() { return nullptr; }  // the open campaign map
};

class TowerOblivion {
public:
    static TowerOblivion* sharedManager() {
        static TowerOblivion tower;
        return &tower;
    }
    int towerOblivionUnlockBattleLevel() const { return 15; }
};

class DBMyBattle {
public:
    static bool isFistTime() { return true; }  // no battle was won yet
};
