// Stores the game's settings in the table "settings" of the save, so that a reward and the flag that marks it
// as taken are written in one transaction. A change is part of the open transaction, or is saved at once.
//
// All values are cached in memory: reading them, or writing an unchanged value, never locks the save and is
// allowed under any lock. A change locks the save, so never make one under a lock that other code takes
// while it holds the save's.
#pragma once

namespace SavedSettings {

// Makes engine::Settings use this table until the save is closed. False when the table can't be used.
bool attach();
bool isAttached();
void detach();

}  // namespace SavedSettings
