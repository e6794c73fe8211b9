// How long and how often the player plays, in the settings store: this run from its start, without the time in the
// background, and all runs together.
#pragma once

void startSession();
void pauseSession();   // the app goes to the background
void resumeSession();  // and comes back

// Seconds played in all runs.
int getTotalSessionTime();
void saveTotalSessionTime();
