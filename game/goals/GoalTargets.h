// What a goal means on the island as it is now: the object to tap, the dragon to raise. Changes nothing.
#pragma once

#include "game/goals/GoalData.h"
#include "game/goals/GuidanceStep.h"

class Objects;

namespace GoalTargets {

// Where the arrow of that step stands; null when the step names no object, or the island has none.
Objects* objectOf(GuidanceStep step, const GoalData& goal);
bool hasUnfinishedHabitat(int kind);

// The action of the button that the goal needs on the bar of the selected nursery or habitat; empty when it has none.
std::string eggButton(const GoalData& goal);
std::string dragonButton(const GoalData& goal);

// For a goal of raising several dragons: a record that leads to the next of them, to one in the nursery, or to the market.
GoalData::Pointer nextOfSeveral(const GoalData& goal);

// The goal itself, or a record of what the player needs first: a farm, an egg. Null when nothing leads there.
GoalData::Pointer firstTaskOf(const GoalData::Pointer& goal);
GoalData::Pointer before(const GoalData& goal, GoalType type, int kind);  // such a record
bool isHatched(int kind);

}  // namespace GoalTargets
