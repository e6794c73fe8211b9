// One offer of the summon panel. The twelve stand in the program; only the time of an offer's last free summon is saved.
#pragma once

#include <string>

struct DBSummonInfo {
    static constexpr int offerCount = 12;

    // Empty for an unknown id. An offer's cool-down begins when it is first asked for.
    static DBSummonInfo create(int id);
    static int getLastTimeSummon(int id);
    static void setLastTimeSummon(int id);

    int summonId = 0;
    std::string summonName, starChances;
    std::string cardPrice, gemPrice;  // of a single summon, and of the pack
    int lastTimeSummon = 0;
    int coolDownSeconds = 0;  // until a single summon is free; 0: it never is
    int elementId = 0;
    std::string packImage;
    int summonCount = 0, unlockBattle = 0;
};
