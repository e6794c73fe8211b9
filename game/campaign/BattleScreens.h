// Opens the screen from which battles of this mode start, and to which the player returns after one.
#pragma once

#include "game/app/BattleType.h"

void openScreenOfMode(BattleType mode);
