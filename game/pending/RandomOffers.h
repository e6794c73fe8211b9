// A pack and a chest of the store, drawn at random, for the free-gems panel. Not built yet.
#pragma once

#include "game/ui/DesignCanvas.h"

namespace RandomOffers {

inline void add(DesignCanvas& /*canvas*/, Vec2 /*middle*/) {}

}  // namespace RandomOffers
