// The databases at start: the save is copied from its template once, the game's own tables at every start; then the
// player's profile and island are loaded, or made at the first start. Runs on the start-up worker.
#pragma once

class PlayerStart {
public:
    // The settings are in the save, so this comes before everything that reads one; on the engine thread. Says nothing when
    // it fails, and does nothing when the save is open.
    static bool openSave();
    static void closeSave();
    // False when the save can't be read or written. The file then stays as it is, and the player is told.
    static bool initializeDatabase();

private:
    static bool createEditableCopyOfDatabaseIfNeeded();  // false when the save is damaged
    static bool createEditableCopyOfDatabaseBinaryIfNeeded();
    static void executeUpdateSql();  // gives the save the tables and rows that it lacks
    static void reloadTanks();
    static void loadUserInfo();
    static void loadScoresFromDB();
};
