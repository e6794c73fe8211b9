// A resource list ("1,500;3,10") as numbers, for panels that only display it. For each resource the last
// entry counts; anything but food, gems and experience counts as coins.
#pragma once

#include "game/data/ResourceList.h"

class RewardData {
public:
    static RewardData create();
    static RewardData create(const ResourceList& list);

    static ResourceList resourceReward(std::string_view list) { return list; }

    int coins = 0;
    int foods = 0;
    int bucks = 0;
    int experience = 0;
};
