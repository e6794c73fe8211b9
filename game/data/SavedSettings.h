// Keeps the game's settings in the table "settings" of the save, so that a reward and the flag that marks it as taken are one
// write. A change joins the open transaction and is undone with it, or is saved at once.
//
// All values are also in memory: reading, and writing what is there already, never wait for the save and are allowed under any
// lock. A change takes the save, so it must not be made under a lock that somebody takes while holding the save.
#pragma once

namespace SavedSettings {

// From now on, and until the save is closed, engine::Settings writes there. False when the table can't be made or read.
bool attach();
bool isAttached();
void detach();

}  // namespace SavedSettings
