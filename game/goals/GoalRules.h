// The rules for each type of goal. CONTRIBUTING.md explains how to add one.
#pragma once

#include "game/goals/GoalType.h"
#include "game/goals/GuidanceStep.h"

struct GoalRules {
    static GoalRules of(GoalType type);

    // The events that count for the goal.
    enum class Counts {
        never,
        sameKey,
        samePair,      // the same two kinds of dragons, in any order
        atItsLevel,    // any event, once the player has reached the goal's level
        enoughDragons  // enough dragons of the key's level; the event only triggers the check
    } counts = Counts::never;

    GuidanceStep firstStep = GuidanceStep::none;

    // A prerequisite, to which the guidance leads first.
    enum class Needs {
        noGuidance,
        nothing,
        farm,
        freeNurserySlot,
        egg,
        dragonInNursery,
        dragonInHabitat,
        dragonsToRaise,
        team
    } needs = Needs::noGuidance;

    // The names inserted into title and speech.
    enum class Names {
        nothing,
        dragon,
        twoDragons,
        decor,
        crop,
        habitat,
        key,
        countAndLevel,
        offer
    } names = Names::nothing;
};
