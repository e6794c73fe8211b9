// Sets the scene for a script or test: puts on the island at once and for nothing what a player would have to earn.
// Goals and reports hear nothing of it. Each answers with the reason why it could not be done; empty means that all is well.
#pragma once

#include <string>

namespace Scenery {

// A kind of dragon is its number or name: 2830, "Wisp" or "Wisp Dragon". Habitats count from 1 as they were built; with
// 0 the dragon stays without a home.
std::string addDragon(const std::string& kind, int level, int habitat = 0);
std::string addEgg(const std::string& kind);
// A habitat, farm or building by its name, on the free ground nearest to the middle of the screen.
std::string build(const std::string& name);
// Wins the battles before this one, so that it is the current battle of its campaign: 1 to 100, or 2001 and up. The first
// campaign brings its level with it.
std::string reachBattle(int battleId);

}  // namespace Scenery
