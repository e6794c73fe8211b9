// Number and duration of the player's sessions, stored in the settings. Time in the background doesn't count.
#pragma once

void startSession();
void pauseSession();   // call it when the app goes to the background or ends; calling it twice is harmless
void resumeSession();  // call it when the app returns

int sessionNumber();      // 1 in the first run
int sessionStartStamp();  // when this run started
int firstPlayStamp();     // when the player first saw the island or, until then, first started the game

// Records the start of a new player's first play. Returns true only then, and false at all later calls.
bool beginFirstPlay();

// Seconds played in all runs.
int getTotalSessionTime();
int lastSavedSessionTime();   // the result of getTotalSessionTime at the last pause
void saveTotalSessionTime();  // as totalSessionTimeKey; currently unused
