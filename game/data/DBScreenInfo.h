// An island of the player. Everything that stands or lives on it names it by `screenid`.
#pragma once

#include "game/data/Row.h"

class DBScreenInfo : public SaveRow<DBScreenInfo> {
public:
    TABLE(screens, integer(screenid),
          text(name),  // "Village 1"
          integer(decorid),
          integer(last_fed),  // these four are written once, when the island is made
          integer(last_cleaned), integer(last_tapped), integer(last_loved))

    void setDefaultValue() { *this = {}; }
};
