// The stamina that battles cost: one point each, except in the second campaign. One point is regained every
// minute, up to a maximum that VIP increases; new players start far above it. Shared by all modes.
//
// There is no timer: call healthBarTimeSet before showing or spending points; it adds those regained since.
#pragma once

struct BattleStamina {
    // Adds the regained points and stores the result.
    static void healthBarTimeSet();

    // The values for a bar. Writes only when a point was regained, so it may be called as often as necessary.
    struct Reading {
        int points = 0;
        int secondsToNext = 0;  // 0 when full
    };
    static Reading read();

    static int getHealthLife();  // the stored value
    static void setHealthLife(int points);
    static int getLastTimeHealthRefill();  // start of the wait for the next point; 0 never
    static void setLastTimeHealthRefill(int time);
    static int getPuzzleTotalLife();  // the maximum

    static bool isPuzzlePlayHealthAvailable();  // includes points regained by now
    static void puzzlePlayHealthAdded(int delta);
    static void refill();
    // Schedules a notification for when the stamina is full.
    static void setRefillTimeNotification();
};
