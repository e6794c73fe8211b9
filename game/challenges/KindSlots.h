// Dragon kinds side by side, each as a small card in a slot. Those that the player doesn't own are shaded.
#pragma once

#include <functional>
#include <vector>

#include "game/ui/DesignCanvas.h"

// Around `middle`, no wider than `width` and no larger than `largestScale`. Gives the slots.
std::vector<Node*> addKindSlots(DesignCanvas& canvas, const std::vector<int>& kinds, Vec2 middle, float width,
                                float largestScale, const std::function<void(int index)>& tapped);
constexpr float kindSlotWidth = 112;
