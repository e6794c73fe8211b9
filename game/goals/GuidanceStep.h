// The next step of the guidance. On the island Goal determines it; open screens set their own
// (Goal::showStep).
#pragma once

enum class GuidanceStep {
    none = 0,

    // GoalAnimation points to a button of the HUD.
    marketButton = 1,
    battleButton = 43,
    tournamentButton = 512,
    // GoalAnimation points to an object on the island.
    newHabitat = 33,
    nursery = 35,
    dragonsHabitat = 37,
    treeOrRock = 44,
    farm = 204,
    breedLab = 301,
    // GoalAnimation points to a button of the selected object.
    confirmPlace = 17,
    cancelPlace = 18,  // when a bought object can't be built where it is
    confirmHabitat = 32,
    confirmFarm = 203,
    newHabitatMenu = 34,
    nurserySlot = 36,
    dragonSlot = 38,
    treeOrRockMenu = 45,
    farmMenu = 205,
    breedLabMenu = 302,

    // The open screen draws the arrow for these steps.
    buyDragon = 3,  // the market's tab, the dragon's card and its purchase pop-up
    placeEgg = 4,
    habitatsTab = 30,
    habitatCard = 31,
    raiseButton = 39,  // level-up or evolution
    claimIdleReward = 101,
    buildingsTab = 201,
    farmCard = 202,
    cropCard = 206,
    firstParent = 303,  // the two steps of the cross-breed panel
    secondParent = 304,
    storeTab = 401,
    storeUnit = 402,
    fight = 504,
};
