// Inserts names into a goal's title and speech.

#include <vector>

#include "game/app/LocalizationManager.h"
#include "game/app/Texts.h"
#include "game/data/DBDecorInfo.h"
#include "game/data/DBFarmInfo.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBProductsLandInfo.h"
#include "game/goals/Goal.h"
#include "game/goals/GoalRules.h"
#include "game/store/InAppUnit.h"

namespace {

std::string dragonName(int kind) {
    return localized(DBProductInfo::create(kind).name);
}

// A single value replaces all placeholders; two values need exactly two placeholders.
std::vector<std::string> valuesOf(const GoalData& goal) {
    const int first = goal.keyNumber(0), second = goal.keyNumber(1);
    const bool isPair = componentsSeparatedByString(goal.key(), ",").size() == 2;
    using enum GoalRules::Names;
    switch (GoalRules::of(goal.type()).names) {
        case nothing:
            return {};
        case dragon:
            return {dragonName(first)};
        case twoDragons:
            return {dragonName(first), dragonName(second)};
        case decor:
            return {localized(DBDecorInfo::create(first).name)};
        case crop:
            if (!isPair) return {};
            return {localized(DBFarmInfo::create(second).name), std::to_string(goal.goalInfo.steps)};
        case habitat:
            return {localized(replaceAll(DBProductsLandInfo::create(first).name, " Habitat", ""))};
        case key:
            return {goal.key()};
        case countAndLevel:
            if (!isPair) return {};
            return {std::to_string(first), std::to_string(second)};
        case offer: {
            const InAppUnit* unit = InAppUnit::createInAppUnitNormal(goal.key());
            return {unit ? localized(unit->displayName) : goal.key()};
        }
    }
    return {};
}

}  // namespace

std::string Goal::getStringForGoal(const GoalData& goal, std::string_view text) {
    if (goal.type() == GoalType::untitled) return {};
    std::string result = LocalizationManager::sharedManager()->getLocalizedString(std::string(text));
    const auto pieces = componentsSeparatedByWord(result, "%@");
    const auto values = valuesOf(goal);
    if (values.size() == 1) result = replaceAll(result, "%@", values.front());
    if (values.size() == 2 && pieces.size() == 3)
        result = pieces[0] + values[0] + pieces[1] + values[1] + pieces[2];
    return withGameKind(std::move(result));
}
