// Sets up a scene for scripts and tests: puts things on the island immediately and for free. Goals and
// reports aren't notified. Every function returns an error text, which is empty on success.
#pragma once

#include <string>

namespace SceneSetup {

// `kind` is a number or name: 2830, "Wisp" or "Wisp Dragon". `habitat` counts from 1 in building order; 0
// leaves the dragon without a home.
std::string addDragon(const std::string& kind, int level, int habitat = 0);
std::string addEgg(const std::string& kind);
// Builds a habitat, farm or other building on the free ground nearest to the middle of the screen.
std::string build(const std::string& name);
// Wins all battles before this one, which becomes the current one of its campaign: 1 to 100, or 2001 and up.
// In the first campaign this also sets the player's level.
std::string reachBattle(int battleId);

}  // namespace SceneSetup
