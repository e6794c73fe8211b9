// A kind of farm, or a crop.
#pragma once

#include "game/data/Row.h"

class DBFarmInfo : public DesignRow<DBFarmInfo> {
public:
    enum Group { farm = 0, crop = 1 };

    TABLE(
        farm_info, integer(farm_id), text(name), integer(farm_group),
        integer(level),  // player level needed
        integer(width),  // farm: grid cells
        integer(height),
        text(price),          // a resource list; that of a crop has one entry
        text(grow_time),      // crop: a duration
        text(yield),          // crop: a resource and its amount, "2,20"
        integer(experience),  // farm: gained when it is built; crop: percent of the price, gained at harvest
        text(spare10),
        text(factors),  // farm: percent of its crops' time, yield, price and experience: "100_100_100_100"
        text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9), text(c10))

    void afterReading();

    static const std::vector<DBFarmInfo>& getAllFarmInfo() { return all(); }
    static std::vector<DBFarmInfo> getAllFarmInfo(int group);
};
