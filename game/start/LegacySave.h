// Migrates a save in the format of OldSave.h: resources, buildings, dragons, habitats and the player's level.
// Currently unused: a release for players with such saves must call updateOldDataToNewDatabase after opening
// the databases.
#pragma once

class LegacySave {
public:
    // Whether the save file still has the old tables.
    static bool isOldUser();

    // Adds the content of "scores-old.sqlite" to the current island, completely or not at all. The file is
    // renamed afterwards, so it happens only once. False when there was nothing to migrate or saving failed.
    static bool updateOldDataToNewDatabase();
};
