// Tells the player that the game can't go on with its save, and ends it however he closes the alert. What he has in the save
// stays as it is: going on would show him progress that the next start doesn't have.
#pragma once

enum class SaveTrouble {
    damaged,
    unwritable  // the device is full, read-only or broken
};

// From any thread. While one alert shows, further troubles say nothing.
void tellOfSaveTrouble(SaveTrouble trouble);
