#include "game/goals/GoalRules.h"

GoalRules GoalRules::of(GoalType type) {
    using Step = GuidanceStep;
    using enum GoalType;
    using enum Counts;
    // No default case, so that a type without a row is a compiler error.
    switch (type) {
        case breed:
            return {samePair, Step::breedLab, Needs::nothing, Names::twoDragons};
        case breedPair:
            return {never, Step::breedLab, Needs::nothing, Names::twoDragons};
        case buyFarm:
            return {sameKey, Step::marketButton, Needs::nothing, Names::nothing};
        case harvestFood:
            return {sameKey, Step::farm, Needs::farm, Names::nothing};
        case harvestCrop:
            return {sameKey, Step::farm, Needs::farm, Names::crop};
        case clearAway:
            return {sameKey, Step::treeOrRock, Needs::nothing, Names::decor};
        case claimIdleReward:
            return {atItsLevel, Step::battleButton, Needs::nothing, Names::nothing};
        case startBattle:
            return {sameKey, Step::battleButton, Needs::team, Names::nothing};
        case winBattle:
            return {sameKey, Step::battleButton, Needs::team, Names::key};
        case winTournament:
            return {sameKey, Step::tournamentButton, Needs::team, Names::nothing};
        case buyHabitat:
            return {sameKey, Step::marketButton, Needs::nothing, Names::habitat};
        case finishHabitat:
            return {sameKey, Step::newHabitat, Needs::noGuidance, Names::habitat};
        case buyDragon:
            return {sameKey, Step::marketButton, Needs::freeNurserySlot, Names::dragon};
        case hatchEgg:
            return {sameKey, Step::nursery, Needs::egg, Names::dragon};
        case placeDragon:
            return {sameKey, Step::nursery, Needs::dragonInNursery, Names::dragon};
        case raiseDragon:
            return {sameKey, Step::dragonsHabitat, Needs::dragonInHabitat, Names::dragon};
        case raiseSeveral:
            return {enoughDragons, Step::dragonsHabitat, Needs::dragonsToRaise, Names::countAndLevel};
        case buyOffer:
            return {sameKey, Step::marketButton, Needs::nothing, Names::offer};

        case aboutDragon1:
        case aboutDragon3:
        case aboutDragon32:
        case aboutDragon41:
        case aboutDragon43:
        case aboutDragon1018:
        case aboutDragon1020:
        case aboutDragonLevel:
            return {.names = Names::dragon};
        case aboutPair:
            return {.names = Names::twoDragons};
        case aboutDecor:
            return {.names = Names::decor};
        case aboutHabitat:
            return {.names = Names::habitat};
        case none:
        case untitled:
            return {};
    }
    return {};  // for invalid numbers in the table
}
