// Takes over a save in the format of OldSave.h: resources, buildings, dragons, habitats and the level that was reached.
// Nothing calls it. A release for players who have such a save runs it after the databases are open.
#pragma once

class LegacySave {
public:
    // Whether the save file still has the old tables.
    static bool isOldUser();

    // Adds what "scores-old.sqlite" holds to the present island, whole or not at all, and once: the file is renamed
    // then. False when there was nothing to take over.
    static bool updateOldDataToNewDatabase();
};
