// Functions with which the player's records notify the rest of the game. Each comment begins with the file
// that defines the function.
#pragma once

// game/park/Announcements.cpp: notifies panels, goals and the island of a new level. Call it after saving.
void announceLevel(int newLevel);
// game/park/Announcements.cpp: updates the resource bar.
void showResources();
// game/store/PiggyBankManager.cpp: adds the gem for a new level to the piggy bank. Call it in the transaction
// that saves the level.
void addPiggyBankGemForLevel();
