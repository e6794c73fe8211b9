// What a new level opens on the island, and who hears of it. Call it once the level is saved.
#pragma once

void announceLevel(int newLevel);
