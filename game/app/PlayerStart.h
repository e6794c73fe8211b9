// The databases at start: the save is copied from its template once, the game's own tables at every start; then the
// player's profile and island are loaded, or made at the first start. Runs on the start-up worker.
#pragma once

class PlayerStart {
public:
    // False when the save can't be read. The file then stays as it is, and the game must not go on without it.
    static bool initializeDatabase();

private:
    static bool createEditableCopyOfDatabaseIfNeeded();  // false when the save is damaged
    static void createEditableCopyOfDatabaseBinaryIfNeeded();
    static void executeUpdateSql();
    static void reloadTanks();
    static void loadUserInfo();
};
