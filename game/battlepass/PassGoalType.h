// What the goals of the battle pass count. The numbers stand in the season's file.
#pragma once

enum class PassGoalType {
    campaignWin = 1001,
    secondCampaignWin = 1002,
    tournamentWin = 1003,
    towerWin = 1004,
    habitatCoins = 2001,  // counts the coins
    farmFood = 2002,      // counts the food
    dragonLevelUp = 2003,
    elementLevelUp = 2004,  // reported after dragonLevelUp, with the dragon's element
    jigsawPiece = 3001,     // a free claim only
    keyChest = 3002,
    minigameStart = 3003,
};
