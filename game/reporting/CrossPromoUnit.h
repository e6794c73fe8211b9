// How one of our games is presented: its entry of the promotion lists, joined with what this build has packed for it. A
// game that the build doesn't know gets the looks of the first one.
#pragma once

#include <string>
#include <vector>

#include "game/ads/PromoEntry.h"

namespace engine {
class Skeleton;
}

struct CrossPromoUnit {
    enum ADS_TYPE { plain = 1, playable = 4 };

    static CrossPromoUnit create(const PromoEntry& entry);

    bool hasLogo() const { return isKnownApp && logoId != 0; }
    // Both loop, and stand on the middle of their lower edge.
    engine::Skeleton* getAnimation() const;  // null for a game without a figure
    engine::Skeleton* getAnimationLogo() const;

    int animationId = 0;  // of its film and its figure
    int logoId = 0;       // of the film and the figure of its title; 0: it has none
    std::string packageId, logoImage, title, musicFile;
    int adType = 0;
    std::vector<std::string> playablePages;
    bool isKnownApp = false;
};
