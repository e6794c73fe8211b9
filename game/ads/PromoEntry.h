// One of our other games, as a line of the promotion lists names it.
#pragma once

#include <string>
#include <string_view>
#include <vector>

struct PromoEntry {
    // "name,package id,icon,store number,loading picture,ad type,weight"; what is missing keeps its default.
    static PromoEntry parse(std::string_view line);

    std::string name, packageId, icon, storeId;
    std::string loadingPicture = "adloding-default";
    int adType = 0;
    int weight = 0;  // how often the own video shows it
};

using PromoList = std::vector<PromoEntry>;
PromoList shuffled(PromoList list);
