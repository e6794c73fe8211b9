// The levels of the four duel games. Each table repeats, so every stored level number is valid.
#pragma once

#include "game/minigames/duel/DuelMatch.h"

namespace DuelLevels {

inline constexpr int numberOfLevelsTowerMinigame = 35, numberOfLevelsPillarMinigame = 9,
                     numberOfLevelsRescueMission = 9;

DuelMatch tower(int level);
DuelMatch pillar(int level);
DuelMatch rescue(int level);
DuelMatch floatingTower(int level);

// The level to store after a win: 9999 is followed by 1.
int levelAfter(int level);

}  // namespace DuelLevels
