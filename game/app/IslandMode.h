// What a tap on the island currently does. The numbers are used in crash reports.
#pragma once

namespace IslandMode {
enum Mode : int {
    normal = 1,
    buyingEgg = 3,
    placingBuilding = 4,
    placingDecoration = 5,
    movingObject = 7,
    placingHabitat = 14,
    housingHatched = 16,
    housingStored = 17,
    movingDragon = 18
};
}  // namespace IslandMode
