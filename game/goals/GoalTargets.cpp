#include "game/goals/GoalTargets.h"

#include <algorithm>
#include <optional>
#include <tuple>

#include "game/app/GameApplication.h"
#include "game/app/Times.h"
#include "game/campaign/ChosenTeam.h"
#include "game/challenges/ColosseumFakePlayerManager.h"
#include "game/data/BuildingData.h"
#include "game/data/DBMyBattle.h"
#include "game/data/Duration.h"
#include "game/data/FarmData.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/data/WithinReach.h"
#include "game/goals/GoalRules.h"
#include "game/market/DragonCare.h"
#include "game/market/ObjectPrice.h"
#include "game/park/BreedLab.h"
#include "game/park/Farm.h"
#include "game/park/HomeChoice.h"
#include "game/park/Nursery.h"
#include "game/park/OuterDecor.h"
#include "game/park/ProductLand.h"

namespace {

// Dragons suggested for raising, in order of preference among those of the same level.
constexpr int kindsToRaise[] = {2802, 2828, 2887, 2807, 2406, 2844, 2376, 2824, 2375, 2803, 2821, 2808};
constexpr int cheapestKind = 2808;  // suggested to players with too few dragons

template <class Record, class Test>
Objects* firstOf(const std::vector<std::shared_ptr<Record>>& records, Test test) {
    const auto found = std::ranges::find_if(records, [&](const auto& record) { return test(*record); });
    return found == records.end() ? nullptr : (*found)->node.get();
}

template <class Record>
Objects* firstOf(const std::vector<std::shared_ptr<Record>>& records) {
    return records.empty() ? nullptr : records.front()->node.get();
}

Objects* firstExisting(Objects* best, Objects* other) {
    return best ? best : other;
}

bool hasKind(const ProductData::List& dragons, int kind) {
    return std::ranges::any_of(dragons,
                               [kind](const auto& dragon) { return dragon->myProduct.productid == kind; });
}

int levelOf(const ProductData& dragon) {
    return DragonPictures::productLevel(dragon.myProduct);
}

// Returns the dragon in a habitat with the shortest way to this level, of this kind if one is given; null when
// there is none below the level.
ProductData::Pointer dragonToRaise(int level, std::optional<int> kind = {}) {
    ProductData::List dragons;
    for (const auto& dragon : IslandRecords::activeProducts)
        if (levelOf(*dragon) < level &&
            dragon->myProduct.productid == kind.value_or(dragon->myProduct.productid) &&
            ProductLandData::getProductLandData(*dragon))
            dragons.push_back(dragon);
    const auto rank = [](const auto& dragon) {
        return std::tuple{!DragonCare::canGuideToNextStep(*dragon), -levelOf(*dragon),
                          std::ranges::find(kindsToRaise, dragon->myProduct.productid)};
    };
    return dragons.empty() ? nullptr : std::ranges::min(dragons, {}, rank);
}

Objects* habitatWith(int kind, int belowLevel = std::numeric_limits<int>::max()) {
    const auto dragon = dragonToRaise(belowLevel, kind);
    return dragon ? ProductLandData::getProductLandData(*dragon)->node.get() : nullptr;
}

// Returns the tree or rock of this kind nearest to the nursery, because the first one may be far away.
Objects* treeNearHome(int kind) {
    const Objects* home = firstOf(IslandRecords::nurseries);
    const auto distanceTo = [home](const Objects& tree) {
        return home ? tree.position().distance(home->position()) : 0;
    };
    Objects* nearest = nullptr;
    for (const auto& tree : IslandRecords::outerDecors)
        if (tree->node && tree->decorInfo.decorid == kind &&
            (!nearest || distanceTo(*tree->node) < distanceTo(*nearest)))
            nearest = tree->node.get();
    return nearest;
}

// --- tasks that may have to be done before a goal ---

bool hasFreeNurserySlot() {
    return std::ranges::any_of(IslandRecords::nurseries,
                               [](const auto& nursery) { return nursery->freeSlotIndex() >= 0; });
}

bool isReady(const ProductData& egg) {
    return secondsSince(egg.myProduct.time_stamp) >= durationSeconds(egg.productInfo.breed_time);
}

// Returns an egg that is ready to hatch, or else the first egg; null when there is none.
ProductData::Pointer nextEgg() {
    const auto& eggs = IslandRecords::eggProducts;
    const auto ready = std::ranges::find_if(eggs, [](const auto& egg) { return isReady(*egg); });
    return ready != eggs.end() ? *ready : eggs.empty() ? nullptr : eggs.front();
}

// Returns the task of placing a dragon from the nursery, or of buying a habitat if none has room for it.
GoalData::Pointer taskToPlace(const GoalData& goal, int kind) {
    const DBProductInfo& info = DBProductInfo::getProductInfo(kind);
    return HomeChoice::isPossible(info)
               ? GoalTargets::prerequisite(goal, GoalType::placeDragon, kind)
               : GoalTargets::prerequisite(goal, GoalType::buyHabitat, HomeChoice::habitatFor(info.element));
}

GoalData::Pointer taskToFreeNurserySlot(const GoalData& goal) {
    const ProductData::Pointer egg = nextEgg();
    return egg ? taskToPlace(goal, egg->myProduct.productid) : nullptr;
}

GoalData::Pointer taskToBuy(const GoalData& goal, int kind) {
    return hasFreeNurserySlot() ? GoalTargets::prerequisite(goal, GoalType::buyDragon, kind)
                                : taskToFreeNurserySlot(goal);
}

GoalData::Pointer taskToOwnMore(const GoalData& goal) {
    return IslandRecords::eggProducts.empty() ? taskToBuy(goal, cheapestKind) : taskToFreeNurserySlot(goal);
}

GoalData::Pointer taskToRaiseSeveral(const GoalData& goal) {
    if (goal.key().find(',') == std::string::npos) return nullptr;
    const int level = goal.keyNumber(1);
    if (const auto dragon = dragonToRaise(level))
        return GoalData::create(GoalType::raiseDragon,
                                std::to_string(dragon->myProduct.productid) + "," + std::to_string(level),
                                goal.goalInfo.guidance);
    const auto homeless = ProductData::allIventoryProductData();
    return homeless.empty() ? taskToOwnMore(goal) : taskToPlace(goal, homeless.back()->myProduct.productid);
}

// Returns the index of the selected object; -1 when it isn't of this type or nothing is selected.
int indexOfSelected(PlacedNode::Type type) {
    const auto object = GameApplication::sharedApplication()->selectedObject;
    return object && object->type == type ? object->index : -1;
}

}  // namespace

GuidanceStep GoalTargets::currentStep(const GoalData& goal) {
    const int mode = GameApplication::sharedApplication()->gameState;
    if (mode == IslandMode::movingObject) return GuidanceStep::none;
    if (const Building* building = Building::openedOne()) {
        const GuidanceStep step = building->guidanceStep(goal);
        const bool lacksButton = (step == GuidanceStep::nurserySlot && eggButton(goal).empty()) ||
                                 (step == GuidanceStep::dragonSlot && dragonButton(goal).empty());
        if (step != GuidanceStep::none && !lacksButton) return step;
    }
    // While something is being placed, it has its own arrows.
    if (mode != IslandMode::normal) return GuidanceStep::none;
    if (goal.type() == GoalType::buyHabitat && hasUnfinishedHabitat(goal.keyNumber()))
        return GuidanceStep::newHabitat;
    return GoalRules::of(goal.type()).firstStep;
}

Objects* GoalTargets::objectOf(GuidanceStep step, const GoalData& goal) {
    const int kind = goal.keyNumber();
    switch (step) {
        case GuidanceStep::newHabitat:
            return firstOf(IslandRecords::productLands,
                           [=](const auto& land) { return land.myProductsLand.product_landid == kind; });
        case GuidanceStep::nursery:
        case GuidanceStep::nurserySlot:  // points to the nursery if the slot's button is too expensive
            return firstOf(IslandRecords::nurseries);
        case GuidanceStep::breedLab:
            return firstOf(IslandRecords::breedLabs);
        case GuidanceStep::dragonsHabitat:
            return firstExisting(habitatWith(kind, goal.keyNumber(1)), habitatWith(kind));
        case GuidanceStep::treeOrRock: {
            const auto isBegun = [=](const OuterDecorData& tree) {
                return tree.decorInfo.decorid == kind && tree.activeDecor.c4 != 0;
            };
            return firstExisting(firstOf(IslandRecords::outerDecors, isBegun), treeNearHome(kind));
        }
        case GuidanceStep::farm: {
            const auto isIdle = [=](const FarmData& farm) {
                return farm.farmInfo.farm_id == kind && farm.myFarm.food_id == 0 &&
                       farm.myFarm.time_stamp == 0;
            };
            return firstExisting(firstOf(IslandRecords::farms, isIdle), firstOf(IslandRecords::farms));
        }
        default:
            return nullptr;
    }
}

bool GoalTargets::hasUnfinishedHabitat(int kind) {
    return std::ranges::any_of(IslandRecords::productLands, [kind](const auto& land) {
        return land->myProductsLand.product_landid == kind && land->myProductsLand.land_level == 0;
    });
}

std::string GoalTargets::eggButton(const GoalData& goal) {
    const int index = indexOfSelected(PlacedNode::nursery), kind = goal.keyNumber();
    const Nursery* nursery = index < 0 ? nullptr : IslandRecords::nurseries[index]->node.get();
    if (!nursery) return {};
    ProductData::List eggs;
    for (const int position : nursery->allProductsObject())
        if (IslandRecords::eggProducts[position]->myProduct.productid == kind)
            eggs.push_back(IslandRecords::eggProducts[position]);
    const auto ready = std::ranges::find_if(eggs, [](const auto& egg) { return isReady(*egg); });
    if (ready == eggs.end() && hasKind(ProductData::allIventoryProductData(), kind)) return "inventroy-place";
    if (eggs.empty()) return {};
    return "nursery-slot-" +
           std::to_string(Nursery::getSlotIndex(ready == eggs.end() ? *eggs.front() : **ready));
}

std::string GoalTargets::dragonButton(const GoalData& goal) {
    const int index = indexOfSelected(PlacedNode::habitat);
    const auto dragon = dragonToRaise(goal.keyNumber(1), goal.keyNumber(0));
    if (index < 0 || !dragon) return {};
    const std::vector<int>& dragons = IslandRecords::productLands[index]->node->allProductsObject();
    const auto slot = std::ranges::find(dragons, ProductData::getObjectAtIndex(*dragon));
    return slot == dragons.end() ? "" : "productland-slot-" + std::to_string(slot - dragons.begin());
}

bool GoalTargets::isHatched(int kind) {
    return !ProductData::allActiveProductDataForProductId(kind).empty();
}

bool GoalTargets::isInNursery(int kind) {
    return hasKind(IslandRecords::eggProducts, kind) || hasKind(ProductData::allIventoryProductData(), kind);
}

bool GoalTargets::isAvailableNow(const GoalData& goal) {
    using Tournaments = ColosseumFakePlayerManager;
    if (goal.type() != GoalType::winTournament) return true;
    for (int group = 0; group < Tournaments::groups; ++group)
        if (Tournaments::serialOfGroup(group) == goal.keyNumber() &&
            !Tournaments::isTournamentLocked(Tournaments::getTargetStagesOfGroup(group)))
            return true;
    return false;
}

bool GoalTargets::canBuy(const GoalData& goal) {
    const int kind = goal.keyNumber();
    switch (goal.type()) {
        case GoalType::buyDragon: {
            const DBProductInfo& dragon = DBProductInfo::getProductInfo(kind);
            return isWithinReach(dragon.level, dragon.price);
        }
        case GoalType::buyHabitat: {
            const auto habitat = DBProductsLandInfo::create(kind);
            return isWithinReach(habitat.level_id, priceOf(habitat));
        }
        case GoalType::buyFarm: {
            const auto farm = DBFarmInfo::create(kind);
            return isWithinReach(farm.level, priceOf(farm));
        }
        default:
            return true;
    }
}

bool GoalTargets::isAlreadyDone(const GoalData& goal) {
    const int first = goal.keyNumber(0), second = goal.keyNumber(1);
    switch (goal.type()) {
        case GoalType::startBattle:
        case GoalType::winBattle:
            return DBMyBattle::create(first, false).is_claim == 1;
        case GoalType::raiseDragon:
            return std::ranges::any_of(IslandRecords::activeProducts, [=](const auto& dragon) {
                return dragon->myProduct.productid == first && dragon->myProduct.my_level >= second;
            });
        case GoalType::raiseSeveral:
            return DBMyProduct::totalProductNumberForLevel(second) >= first;
        case GoalType::clearAway:
            return std::ranges::none_of(IslandRecords::outerDecors,
                                        [=](const auto& tree) { return tree->decorInfo.decorid == first; });
        default:
            return false;
    }
}

GoalData::Pointer GoalTargets::prerequisite(const GoalData& goal, GoalType type, int kind) {
    return GoalData::create(type, std::to_string(kind), goal.goalInfo.guidance);
}

GoalData::Pointer GoalTargets::firstTaskOf(const GoalData::Pointer& goal) {
    const int kind = goal->keyNumber();
    const bool isInNursery =
        hasKind(IslandRecords::eggProducts, kind) || hasKind(ProductData::allIventoryProductData(), kind);
    using enum GoalRules::Needs;
    switch (GoalRules::of(goal->type()).needs) {
        case noGuidance:
            return nullptr;
        case nothing:
            return goal;
        case farm:
            return IslandRecords::farms.empty() ? prerequisite(*goal, GoalType::buyFarm, kind) : goal;
        case freeNurserySlot:
            return hasFreeNurserySlot() ? goal : taskToFreeNurserySlot(*goal);
        case egg:
            return hasKind(IslandRecords::eggProducts, kind) ? goal : taskToBuy(*goal, kind);
        case dragonInNursery:
            return isInNursery ? taskToPlace(*goal, kind) : taskToBuy(*goal, kind);
        case dragonInHabitat:
            return habitatWith(kind) ? goal : isInNursery ? taskToPlace(*goal, kind) : taskToBuy(*goal, kind);
        case dragonsToRaise:
            return taskToRaiseSeveral(*goal);
        case team:
            return IslandRecords::activeProducts.size() >= ChosenTeam::minToFight ? goal
                                                                                  : taskToOwnMore(*goal);
    }
    return nullptr;
}
