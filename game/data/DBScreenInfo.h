// An island of the player. Everything on it refers to it by `screenid`.
#pragma once

#include "game/data/Row.h"

class DBScreenInfo : public SaveRow<DBScreenInfo> {
public:
    TABLE(screens, integer(screenid),
          text(name),  // "Village 1"
          integer(decorid),
          integer(last_fed),  // these four are only written when the island is created
          integer(last_cleaned), integer(last_tapped), integer(last_loved))

    void setDefaultValue() { *this = {}; }
};
