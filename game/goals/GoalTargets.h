// Finds what a goal requires on the island: the object to tap, the dragon to raise. Changes nothing.
#pragma once

#include "game/goals/GoalData.h"
#include "game/goals/GuidanceStep.h"

class Objects;

namespace GoalTargets {

// The current step, depending on what the player is doing on the island: what he is placing, which button bar
// is open, or else the first step towards the goal.
GuidanceStep currentStep(const GoalData& goal);
// The object for this step; null when the step has none or it isn't on the island.
Objects* objectOf(GuidanceStep step, const GoalData& goal);
bool hasUnfinishedHabitat(int kind);
bool isAvailableNow(const GoalData& goal);  // false for a tournament that isn't running
bool canBuy(const GoalData& goal);          // whether level and resources suffice, or nothing must be bought
// Whether the player has already done what can't be done again: won the battle, raised the dragon, removed the
// last tree of the kind.
bool isAlreadyDone(const GoalData& goal);

// The name of the button needed for the goal in the button bar of the selected nursery or habitat; empty when
// there is none.
std::string eggButton(const GoalData& goal);
std::string dragonButton(const GoalData& goal);

// Returns the goal itself or, if something else must be done first, a record for that task: buying a farm or
// an egg, freeing a nursery slot, placing a dragon. Null when the goal can't be reached now.
GoalData::Pointer firstTaskOf(const GoalData::Pointer& goal);
GoalData::Pointer prerequisite(const GoalData& goal, GoalType type, int kind);  // creates such a record
bool isHatched(int kind);
bool isInNursery(int kind);  // true for an egg, and for a dragon without a habitat

}  // namespace GoalTargets
