// A farm on an island and its crop.
#pragma once

#include "game/data/Row.h"

class DBMyFarm : public SaveRow<DBMyFarm> {
public:
    TABLE(my_farm, integer(my_farmid),
          integer(farm_id),  // its kind
          integer(screenid), integer(my_level), integer(tilex), integer(tiley),
          integer(time_stamp),  // when the crop was planted; 0 while idle
          integer(food_id),     // the crop; 0 while idle
          integer(my_humanId), text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7), text(c8),
          text(c9))
};
