// Fills up a short list of the player's dragons with empty card places, so that it doesn't look bare.
#pragma once

#include "game/ui/CardList.h"

// Returns the number of cards, including empty places, for complete rows that fill the view. The last row may
// be cut off at the view's edge.
int placesInList(const CardList& list, const CardList::Grid& grid, size_t dragons);
Node* makeFreeCardPlace();
