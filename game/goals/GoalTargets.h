// What a goal means on the island as it is now: the object to tap, the dragon to raise. Changes nothing.
#pragma once

#include "game/goals/GoalData.h"
#include "game/goals/GuidanceStep.h"

class Objects;

namespace GoalTargets {

// Where the arrow stands now, by what the player does on the island: what he places, the buttons he has opened, or the
// first step towards the goal.
GuidanceStep presentStep(const GoalData& goal);
// Where the arrow of that step stands; null when the step names no object, or the island has none.
Objects* objectOf(GuidanceStep step, const GoalData& goal);
bool hasUnfinishedHabitat(int kind);
bool isOnOffer(const GoalData& goal);  // false for a tournament that isn't held now
bool canBuy(const GoalData& goal);     // what the goal asks for is within the player's reach, or isn't bought

// The action of the button that the goal needs on the bar of the selected nursery or habitat; empty when it has none.
std::string eggButton(const GoalData& goal);
std::string dragonButton(const GoalData& goal);

// The goal itself, or a record of what the player needs first: a farm, an egg, a free nest, a home for the dragon in it.
// Null when nothing leads there.
GoalData::Pointer firstTaskOf(const GoalData::Pointer& goal);
GoalData::Pointer before(const GoalData& goal, GoalType type, int kind);  // such a record
bool isHatched(int kind);
bool hasNurseryButton(int kind);  // an egg, or the latest dragon without a home

}  // namespace GoalTargets
