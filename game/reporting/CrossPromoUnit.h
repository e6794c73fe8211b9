// The presentation of one of our games: its entry in the promotion lists combined with the media in this
// build. An unknown game is presented as the first known one.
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
    // Both figures are looped and anchored at the middle of their lower edge.
    engine::Skeleton* getAnimation() const;  // null for a game without a figure
    engine::Skeleton* getAnimationLogo() const;

    int animationId = 0;  // number of its film and figure
    int logoId = 0;       // number of the film and figure of its title; 0: none
    std::string packageId, logoImage, title, musicFile;
    int adType = 0;
    std::vector<std::string> playablePages;
    bool isKnownApp = false;
};
