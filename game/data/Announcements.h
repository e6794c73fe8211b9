// Called by the player's records to notify the rest of the game. Each comment names the defining file.
#pragma once

// game/park/Announcements.cpp: tells panels and the island about a new level. Call it after saving that.
void announceLevel(int newLevel);
// game/park/Announcements.cpp: updates the resource bar.
void showResources();
// game/store/PiggyBankManager.cpp: the piggy bank's share of a new level. Call it in the level's transaction.
void grantForLevel();
