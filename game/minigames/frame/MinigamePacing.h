// The numbers of the end panel: what the needle pays, and when advertisements and the way home are due.
#pragma once

#include <cstdint>

namespace MinigamePacing {

// Only 0 is a multiple of 0.
constexpr bool isMultiple(std::int64_t number, std::int64_t of) {
    return of == 0 ? number == 0 : number % of == 0;
}
constexpr bool isInterstitialDue(int progress, int interval) {
    return isMultiple(std::int64_t{progress} - 1, interval);
}
constexpr bool leadsToIsland(int progress, int interval) {
    return isMultiple(progress, interval);
}

// The factor under the needle; its angle is in degrees, clockwise from the top. The dial is painted with these borders.
constexpr int getBlockForAngle(float angle) {
    if (angle < -26 || angle >= 25) return 2;
    if (angle < -17 || angle >= 16) return 3;
    return angle < -7.2f || angle > 5.8f ? 4 : 5;
}

}  // namespace MinigamePacing
