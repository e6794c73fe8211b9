// An offer of the summon panel. The twelve offers are defined in the code; only the time of each offer's
// last free summon is saved.
#pragma once

#include <string>

struct DBSummonInfo {
    static constexpr int offerCount = 12;

    // Empty for unknown ids. An offer's first cool-down starts when the offer is first requested.
    static DBSummonInfo create(int id);
    static int getLastTimeSummon(int id);
    static void setLastTimeSummon(int id);

    int summonId = 0;
    std::string summonName, starChances;  // starChances: percentages from one star upwards
    std::string cardPrice, gemPrice;      // cardPrice: for a single summon; gemPrice: for the pack
    int lastTimeSummon = 0;
    int coolDownSeconds = 0;  // until a single summon is free; 0: never free
    int elementId = 0;
    std::string packImage;
    int summonCount = 0, unlockBattle = 0;  // summonCount: dragons in the pack
};
