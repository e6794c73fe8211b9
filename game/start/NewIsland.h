// The objects on a new island: a dragon in its habitat, four buildings, 119 trees and rocks.
#pragma once

// The decorid of the first nursery. An island with this building already has its first objects.
constexpr int firstNurseryDecorId = 986;

// Saves these objects for the current island. If the player already has some, adds only the nursery.
void addDefaultObjects();
