// One resource and how much of it the player has. Change amounts through Resources only.
#pragma once

#include "game/data/Row.h"

class DBResourceInfo : public SaveRow<DBResourceInfo> {
public:
    TABLE(resources,
          integer(resid),  // a ResourceId
          text(res_name),  // its picture without ".png"
          text(display_name), integer(amount),
          integer(capacity),     // limits nothing
          integer(bucks_value),  // hundredths of a gem for one unit
          text(c1), text(c2), text(c3), text(c4), text(c5))
};
