// A list of the player's dragons is filled up with hollows for those still to come, so that it never looks bare.
#pragma once

#include "game/ui/CardList.h"

// Whole rows, and enough of them to fill the view; the last may be cut by its edge.
int placesInList(const CardList& list, const CardList::Grid& grid, size_t dragons);
Node* makeFreeCardPlace();
