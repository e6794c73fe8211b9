// A chest and a pack, drawn by chance, side by side: what the free-gems panel offers beside its video. A tap opens the unit's
// details above the panel.
#pragma once

#include "game/ui/DesignCanvas.h"

namespace RandomOffers {

// Two cards of 270 x 400 times the scale. They replace those of an earlier call.
void add(DesignCanvas& canvas, Vec2 middle, float scale = 0.62f);

}  // namespace RandomOffers
