// The stamina that battles cost: one point each, except in the second campaign. One point is regained every
// minute, up to a maximum that VIP increases; new players start far above it. Shared by all modes.
//
// No timer adds the regained points. Call healthBarTimeSet, which adds them, before showing or spending
// points.
#pragma once

struct BattleStamina {
    // Adds the regained points and stores the result. The first call gives new players their points.
    static void healthBarTimeSet();

    // The values to be displayed. read() writes to the save only when a point was regained, so it may be
    // called as often as necessary.
    struct Reading {
        int points = 0;
        int secondsToNext = 0;  // 0 when full
    };
    static Reading read();

    static int getHealthLife();  // the stored points, without those regained since
    static void setHealthLife(int points);
    static int getLastTimeHealthRefill();  // when the wait for the next point began; 0 before the first use
    static void setLastTimeHealthRefill(int time);
    static int getPuzzleTotalLife();  // the maximum

    static bool isPuzzlePlayHealthAvailable();     // whether the player has any points
    static void puzzlePlayHealthAdded(int delta);  // a negative number spends points
    static void refill();
    // Schedules a notification for when the stamina is full.
    static void setRefillTimeNotification();
};
