// Opens the screen from which battles of a mode start, also after a battle.
#pragma once

#include "game/app/BattleType.h"

void openScreenOfMode(BattleType mode);
