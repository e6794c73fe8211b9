// A random chest and a random pack side by side, offered by the free-gems panel. A tap opens the unit's
// details above the panel.
#pragma once

#include "game/ui/DesignCanvas.h"

namespace RandomOffers {

// Needs 340 x 280 design points. Adds nothing if the store is closed or the catalogue is damaged.
void add(DesignCanvas& canvas, Vec2 middle);

}  // namespace RandomOffers
