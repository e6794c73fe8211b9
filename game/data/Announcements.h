// What the player's records tell the rest of the game. Each function is defined above, in the file that it names.
#pragma once

// game/park/Announcements.cpp: what a new level opens on the island, and who hears of it. Call it once the level is saved.
void announceLevel(int newLevel);
// game/park/Announcements.cpp: the resource bar shows what the player has now.
void showResources();
// game/store/PiggyBankManager.cpp: the piggy bank's share of a new level. It belongs among the writes of that level.
void grantForLevel();
