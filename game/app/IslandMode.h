// The current effect of a tap on the island. The numbers are used in crash reports.
#pragma once

namespace IslandMode {
enum Mode : int {
    normal = 1,
    buyingEgg = 3,  // choosing a nursery's slot for the egg
    placingBuilding = 4,
    placingDecoration = 5,
    movingObject = 7,
    placingHabitat = 14,
    housingHatched = 16,  // choosing a habitat for a dragon that has just hatched
    housingStored = 17,   // choosing a habitat for a dragon without one
    movingDragon = 18     // choosing another habitat for a dragon
};
}  // namespace IslandMode
