// The points that battles cost: one each, except in the second campaign. One comes back every minute, up to a maximum
// that VIP raises; a new player begins far above it. All modes share them.
//
// No timer runs for them. Whoever shows or spends them calls healthBarTimeSet first, which adds what has come back.
#pragma once

struct BattleStamina {
    // Adds the points that have come back and stores them.
    static void healthBarTimeSet();

    // What a bar shows. Stores only when a point has come back, so it may be asked for at any rate.
    struct Reading {
        int points = 0;
        int secondsToNext = 0;  // 0 when full
    };
    static Reading read();

    static int getHealthLife();  // as stored
    static void setHealthLife(int points);
    static int getLastTimeHealthRefill();  // when the wait for the next point began; 0 never
    static void setLastTimeHealthRefill(int time);
    static int getPuzzleTotalLife();  // the maximum

    static bool isPuzzlePlayHealthAvailable();  // with what has come back by now
    static void puzzlePlayHealthAdded(int delta);
    static void refill();
    // Calls the player back when the points will be full.
    static void setRefillTimeNotification();
};
