// How long and how often the player plays, in the settings store. The time in the background doesn't count.
#pragma once

void startSession();
void pauseSession();   // the app goes to the background or ends; a second call counts nothing twice
void resumeSession();  // and comes back

// Seconds played in all runs.
int getTotalSessionTime();
void saveTotalSessionTime();
