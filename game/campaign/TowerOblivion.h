// The tower, which players know as the Cave of Evolution: an endless ladder of battles, each against a team of one kind.
// This keeps the player's level on it, makes the opponents and says what a victory pays. Its map is TowerOblivionPanel.
#pragma once

#include <string>
#include <vector>

#include "game/data/ResourceList.h"

class DBProductInfo;

class TowerOblivion {
public:
    static TowerOblivion* sharedManager();

    static int towerOblivionUnlockBattleLevel();  // the campaign battle from which it is open
    static bool isUnlocked();
    // Opens the map, or tells from which battle on it can be opened.
    void loadTowerOblivionPanel();

    static int getOblivionLevel();  // the battles won here
    static void updateWinLevel();

    // Makes the opponents of the present level and records the battle in the application.
    static void loadBattleData();
    static bool createFightDetails(int kind);  // only the opponents, of any kind; all or none
    static int getFighterProductId();
    static int getFighterLevel();
    static int fighterLevelAt(int towerLevel, int stars);

    static ResourceList getResourcesRewardAmount();
    static int getCoinsLootAmount();
    static int getBucksRewardAmount();

    // The kinds in the order in which they are met, from few stars to many; every fifth has a star more than its
    // neighbours. After the last the ladder begins again.
    static std::vector<DBProductInfo> loadProductList();

private:
    bool openedThisRun = false;
};
