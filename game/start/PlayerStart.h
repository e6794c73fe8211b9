// Prepares the databases at start: the save is copied from its template once, the game's own tables at every
// start. Then loads the player's profile and island, or creates them at the first start. Runs on the start-up
// worker.
#pragma once

class PlayerStart {
public:
    // Call it on the engine thread before any setting is read, because settings are in the save. Does nothing
    // when the save is already open. On failure returns false, without telling the player.
    static bool openSave();
    static void closeSave();
    // False when the save can't be read or written. The file is left unchanged, and the player is told.
    static bool initializeDatabase();

private:
    static bool createEditableCopyOfDatabaseIfNeeded();  // false when it is damaged or can't be copied
    static bool createEditableCopyOfDatabaseBinaryIfNeeded();
    static void executeUpdateSql();  // adds missing tables to the save and corrects its rows
    static void reloadTanks();       // loads the player's islands, or creates the first one
    static void loadUserInfo();
    static void loadScoresFromDB();  // loads all objects on the island, or creates the first ones
};
