// Rules of the end panel: the needle's factors, and when to show advertisements or return to the island.
#pragma once

#include <cstdint>

namespace MinigamePacing {

// The only multiple of 0 is 0.
constexpr bool isMultiple(std::int64_t number, std::int64_t of) {
    return of == 0 ? number == 0 : number % of == 0;
}
// `progress` is the number of won games, from PlayerSelection::getMinigameProgress.
constexpr bool isInterstitialDue(int progress, int interval) {
    return isMultiple(std::int64_t{progress} - 1, interval);
}
constexpr bool leadsToIsland(int progress, int interval) {
    return isMultiple(progress, interval);
}

// The factor for the needle's angle in degrees, clockwise from the top. The dial's picture matches it.
constexpr int getBlockForAngle(float angle) {
    if (angle < -26 || angle >= 25) return 2;
    if (angle < -17 || angle >= 16) return 3;
    return angle < -7.2f || angle > 5.8f ? 4 : 5;
}

}  // namespace MinigamePacing
