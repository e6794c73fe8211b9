// Sets up a scene for scripts and tests: puts things on the island and wins battles, immediately and for
// free. Goals don't count this, and no reports are sent. Every function returns an error text, which is empty
// on success.
#pragma once

#include <string>

namespace SceneSetup {

// `kind` is a number or name: 2830, "Wisp" or "Wisp Dragon". `habitat` is a habitat's number, from 1
// in the order in which they were built; 0 leaves the dragon without a habitat.
std::string addDragon(const std::string& kind, int level, int habitat = 0);
std::string addEgg(const std::string& kind);
// Builds a habitat, farm or other building on the free ground nearest to the middle of the screen.
std::string build(const std::string& name);
// Wins all battles before this one, so that it becomes the current battle of its campaign. The first campaign
// has the ids 1 to 100, the second those from 2001. In the first one this also sets the player's level.
std::string reachBattle(int battleId);

}  // namespace SceneSetup
