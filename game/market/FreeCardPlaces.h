// Fills up a short list of the player's dragons with empty card places, so that it doesn't look bare.
#pragma once

#include "game/ui/CardList.h"

// Returns the number of cards, with empty places, that fills the view with whole rows; the last row may be
// cut off.
int placesInList(const CardList& list, const CardList::Grid& grid, size_t dragons);
Node* makeFreeCardPlace();
