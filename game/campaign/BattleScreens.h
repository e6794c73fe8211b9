// The screen from which the battles of a mode begin, and to which the player returns after one.
#pragma once

#include "game/app/BattleType.h"

void openScreenOfMode(BattleType mode);
