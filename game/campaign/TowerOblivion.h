// The tower, shown to players as the Cave of Evolution: an endless series of battles, each against a team of
// one kind. Stores the player's level in it, creates the opponents and determines the reward. Its map is
// TowerOblivionPanel.
#pragma once

#include <string>
#include <vector>

#include "game/data/ResourceList.h"

class DBProductInfo;

class TowerOblivion {
public:
    static TowerOblivion* sharedManager();

    static int towerOblivionUnlockBattleLevel();  // the campaign battle that unlocks the tower
    static bool isUnlocked();
    // Opens the tower's map, or shows which battle unlocks the tower.
    void loadTowerOblivionPanel();

    static int getOblivionLevel();  // number of battles won in the tower
    static void updateWinLevel();

    // Creates the opponents of the current level and stores the battle in the application.
    static void loadBattleData();
    static bool createFightDetails(int kind);  // only creates the opponents, all of this kind
    static int getFighterProductId();
    static int getFighterLevel();
    static int fighterLevelAt(int towerLevel, int stars);

    static ResourceList getResourcesRewardAmount();
    static int getCoinsLootAmount();
    static int getBucksRewardAmount();

    // The kinds in order of appearance, from few stars to many; every fifth has one star more than its
    // neighbours. After the last one, the list repeats.
    static std::vector<DBProductInfo> loadProductList();

private:
    bool openedThisRun = false;
};
