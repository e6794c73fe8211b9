// The types of goals, as numbered in the table goal_info. The comments describe the goal's key.
#pragma once

enum class GoalType {
    none = 0,
    breed = 8,              // "kind,kind", in either order
    buyFarm = 31,           // kind of farm
    harvestFood = 33,       // kind of farm; counts the food
    clearAway = 36,         // kind of tree or rock
    harvestCrop = 44,       // "kind of farm,crop"
    claimIdleReward = 101,  // empty
    startBattle = 504,      // battle
    winBattle = 511,        // battle
    winTournament = 512,    // serial number of the tournament
    buyHabitat = 1001,      // kind of habitat
    finishHabitat = 1002,   // kind of habitat; currently never reported
    buyDragon = 1003,       // kind
    hatchEgg = 1004,        // kind
    placeDragon = 1005,     // kind
    raiseDragon = 1006,     // "kind,level"
    raiseSeveral = 1016,    // "count,level"; reported with any key
    buyOffer = 1017,        // unit of the store

    // Nothing counts for these types. They are named after the contents of their titles.
    aboutDragon1 = 1,
    aboutDecor = 2,
    aboutDragon3 = 3,
    aboutDragon32 = 32,
    aboutDragon41 = 41,
    aboutDragon43 = 43,
    untitled = 50,
    aboutDragonLevel = 52,
    aboutHabitat = 1009,
    aboutPair = 1013,
    breedPair = 1014,  // guided like `breed`
    aboutDragon1018 = 1018,
    aboutDragon1020 = 1020,
};
