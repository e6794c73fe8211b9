// The actions counted by goals of the battle pass. The season's file uses these numbers.
#pragma once

enum class PassGoalType {
    campaignWin = 1001,
    secondCampaignWin = 1002,
    tournamentWin = 1003,
    towerWin = 1004,
    habitatCoins = 2001,  // amount of coins
    farmFood = 2002,      // amount of food
    dragonLevelUp = 2003,
    elementLevelUp = 2004,  // reported after dragonLevelUp, with the dragon's element
    jigsawPiece = 3001,     // only pieces claimed for free
    keyChest = 3002,
    minigameStart = 3003,
};
