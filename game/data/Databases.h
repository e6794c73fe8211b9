// The game's databases. The application opens them at start. Each row class uses the one that contains its
// table.
#pragma once

#include "game/data/Database.h"

struct Databases {
    static inline Database save;    // the player's state
    static inline Database design;  // the game's own tables, read only
    static inline Database
        saveTemplate;               // the packaged save, copied for new players; also has the rigs; read only
    static inline Database legacy;  // a save in the format of OldSave.h, open only while it is migrated
};
