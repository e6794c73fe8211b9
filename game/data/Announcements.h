// Functions with which the player's records notify the rest of the game. Each comment begins with the file
// that defines the function.
#pragma once

// game/park/Announcements.cpp: notifies panels, goals and the island of a new level. Call it after saving.
void announceLevel(int newLevel);
// game/park/Announcements.cpp: updates the resource bar.
void showResources();
// game/store/PiggyBankManager.cpp: the piggy bank's share of a new level. Call it in the level's transaction.
void grantForLevel();
