// What stands on a new island: a dragon in its habitat, four buildings, 119 trees and rocks.
#pragma once

// The building by which a furnished island is known.
constexpr int markOfNewIsland = 986;

// Writes them into the save, for the present island.
void addDefaultObjects();
