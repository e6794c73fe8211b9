// A resource and the player's amount of it. Change amounts only through Resources.
#pragma once

#include "game/data/Row.h"

class DBResourceInfo : public SaveRow<DBResourceInfo> {
public:
    TABLE(resources,
          integer(resid),  // a ResourceId
          text(res_name),  // name of its picture without ".png"
          text(display_name), integer(amount),
          integer(capacity),     // unused; there is no limit
          integer(bucks_value),  // price of one unit in hundredths of a gem
          text(c1), text(c2), text(c3), text(c4), text(c5))
};
