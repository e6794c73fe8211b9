// How long and how often the player plays, in the settings store. The time in the background doesn't count. Whoever wants to
// know the number of the session or the time of its start asks here.
#pragma once

void startSession();
void pauseSession();   // the app goes to the background or ends; a second call counts nothing twice
void resumeSession();  // and comes back

int sessionNumber();      // 1 in the first run
int sessionStartStamp();  // of this run
int firstPlayStamp();     // when the player first saw his island; until then, when he first started the game

// True once, for a new player. His first play begins now.
bool beginFirstPlay();

// Seconds played in all runs.
int getTotalSessionTime();
int lastSavedSessionTime();  // without the stretch that is running
void saveTotalSessionTime();
