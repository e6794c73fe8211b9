// A chest and a pack, drawn by chance, side by side: what the free-gems panel offers beside its video. A tap opens the unit's
// details above the panel.
#pragma once

#include "game/ui/DesignCanvas.h"

namespace RandomOffers {

// They take 340 x 280 points of the design. Nothing is added while the store is closed or from a damaged catalogue.
void add(DesignCanvas& canvas, Vec2 middle);

}  // namespace RandomOffers
