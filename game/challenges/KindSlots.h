// A row of dragon kinds as small cards in slots. Kinds that the player doesn't own are darkened.
#pragma once

#include <functional>
#include <vector>

#include "game/ui/DesignCanvas.h"

// Centred on `middle`, at most `width` wide and at most at `largestScale`. Returns the slots.
std::vector<Node*> addKindSlots(DesignCanvas& canvas, const std::vector<int>& kinds, Vec2 middle, float width,
                                float largestScale, const std::function<void(int index)>& tapped);
constexpr float kindSlotWidth = 112;
