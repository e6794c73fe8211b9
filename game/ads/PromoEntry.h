// One of our other games: a line of the promotion lists.
#pragma once

#include <string>
#include <string_view>
#include <vector>

struct PromoEntry {
    // "name,package id,icon,store id,loading picture,ad type,weight"; missing fields keep their defaults.
    static PromoEntry parse(std::string_view line);

    std::string name, packageId, icon, storeId;
    std::string loadingPicture = "adloding-default";
    int adType = 0;
    int weight = 0;  // how often the own video shows it, relative to others
};

using PromoList = std::vector<PromoEntry>;
PromoList shuffled(PromoList list);
