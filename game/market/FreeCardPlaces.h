// Fills up a short list of the player's dragons with empty card places, so that it doesn't look bare.
#pragma once

#include "game/ui/CardList.h"

// A number of cards that gives whole rows and fills the view; the last row may be cut off.
int placesInList(const CardList& list, const CardList::Grid& grid, size_t dragons);
Node* makeFreeCardPlace();
