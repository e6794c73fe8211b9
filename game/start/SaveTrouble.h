// Tells the player that the save can't be used, and ends the game when the alert is closed. The save stays
// unchanged. The game ends because further progress would be lost at the next start.
#pragma once

enum class SaveTrouble {
    damaged,
    unwritable  // the device is full, read-only or broken
};

// Callable from any thread. Ignored while this alert is already open.
void showSaveTrouble(SaveTrouble trouble);
