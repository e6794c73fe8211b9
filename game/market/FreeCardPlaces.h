// A list of the player's dragons is filled up with hollows for those still to come, so that it never looks bare.
#pragma once

#include "game/ui/CardList.h"

// Whole rows, and at least as many as the view holds.
int placesInList(const CardList& list, const CardList::Grid& grid, size_t dragons);
Node* makeFreeCardPlace();
