// What each type of goal means to the rest of the game. CONTRIBUTING.md says what a new one needs.
#pragma once

#include "game/goals/GoalType.h"
#include "game/goals/GuidanceStep.h"

struct GoalRules {
    static GoalRules of(GoalType type);

    enum class Counts {
        never,
        sameKey,
        samePair,      // in either order
        atItsLevel,    // any report, once the player has the goal's level
        enoughDragons  // of the key's level; the report only says when to look
    } counts = Counts::never;

    GuidanceStep firstStep = GuidanceStep::none;

    // What the player must have before; the guidance leads there first.
    enum class Needs {
        noGuidance,
        nothing,
        farm,
        freeNest,
        egg,
        dragonInNursery,
        dragonInHabitat,
        dragonsToRaise,
        team
    } needs = Needs::noGuidance;

    // What the title and the speech name.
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
