#include "game/goals/GoalTargets.h"

#include <algorithm>

#include "game/app/GameApplication.h"
#include "game/data/BuildingData.h"
#include "game/data/FarmData.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/goals/GoalRules.h"
#include "game/park/BreedLab.h"
#include "game/park/Farm.h"
#include "game/park/Nursery.h"
#include "game/park/OuterDecor.h"
#include "game/park/ProductLand.h"

namespace {

// Dragons that are cheap to raise come first.
constexpr int kindsToRaise[] = {2802, 2828, 2887, 2807, 2406, 2844, 2376, 2824, 2375, 2803, 2821, 2808};
constexpr int cheapestKind = 2808;  // for a player who has too few

template <class Record, class Test>
Objects* firstOf(const std::vector<std::shared_ptr<Record>>& records, Test test) {
    const auto found = std::ranges::find_if(records, [&](const auto& record) { return test(*record); });
    return found == records.end() ? nullptr : (*found)->node.get();
}

template <class Record>
Objects* firstOf(const std::vector<std::shared_ptr<Record>>& records) {
    return records.empty() ? nullptr : records.front()->node.get();
}

Objects* either(Objects* best, Objects* other) {
    return best ? best : other;
}

bool hasKind(const ProductData::List& dragons, int kind) {
    return std::ranges::any_of(dragons,
                               [kind](const auto& dragon) { return dragon->myProduct.productid == kind; });
}

int levelOf(const ProductData& dragon) {
    return DragonPictures::productLevel(dragon.myProduct);
}

// The place in the habitat of its first dragon of that kind below that level; -1 without one.
int slotOfDragon(const ProductLandData& habitat, int kind, int level) {
    if (!habitat.node) return -1;
    const std::vector<int>& dragons = habitat.node->allProductsObject();
    for (int slot = 0; slot < std::ssize(dragons); ++slot) {
        const ProductData& dragon = *IslandRecords::activeProducts[dragons[slot]];
        if (dragon.myProduct.productid == kind && levelOf(dragon) < level) return slot;
    }
    return -1;
}

Objects* habitatWith(int kind, int belowLevel = std::numeric_limits<int>::max()) {
    return firstOf(IslandRecords::productLands,
                   [=](const auto& land) { return slotOfDragon(land, kind, belowLevel) >= 0; });
}

// The one of that kind nearest to the nursery: the first may stand on a far shore.
Objects* treeNearHome(int kind) {
    const Objects* home = firstOf(IslandRecords::nurseries);
    const auto wayTo = [home](const Objects& tree) {
        return home ? tree.position().distance(home->position()) : 0;
    };
    Objects* nearest = nullptr;
    for (const auto& tree : IslandRecords::outerDecors)
        if (tree->node && tree->decorInfo.decorid == kind &&
            (!nearest || wayTo(*tree->node) < wayTo(*nearest)))
            nearest = tree->node.get();
    return nearest;
}

// The position of the selected object in the list of its type; -1 when something else is selected.
int selected(PlacedNode::Type type) {
    const auto object = GameApplication::sharedApplication()->selectedObject;
    return object && object->type == type ? object->index : -1;
}

}  // namespace

Objects* GoalTargets::objectOf(GuidanceStep step, const GoalData& goal) {
    const int kind = goal.keyNumber();
    switch (step) {
        case GuidanceStep::newHabitat:
            return firstOf(IslandRecords::productLands,
                           [=](const auto& land) { return land.myProductsLand.product_landid == kind; });
        case GuidanceStep::nursery:
            return firstOf(IslandRecords::nurseries);
        case GuidanceStep::breedLab:
            return firstOf(IslandRecords::breedLabs);
        case GuidanceStep::dragonsHabitat:
            return either(habitatWith(kind, goal.keyNumber(1)), habitatWith(kind));
        case GuidanceStep::treeOrRock: {
            const auto isBegun = [=](const OuterDecorData& tree) {
                return tree.decorInfo.decorid == kind && tree.activeDecor.c4 != 0;
            };
            return either(firstOf(IslandRecords::outerDecors, isBegun), treeNearHome(kind));
        }
        case GuidanceStep::farm: {
            const auto isIdle = [=](const FarmData& farm) {
                return farm.farmInfo.farm_id == kind && farm.myFarm.food_id == 0 &&
                       farm.myFarm.time_stamp == 0;
            };
            return either(firstOf(IslandRecords::farms, isIdle), firstOf(IslandRecords::farms));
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
    const int index = selected(PlacedNode::nursery);
    const Nursery* nursery = index < 0 ? nullptr : IslandRecords::nurseries[index]->node.get();
    if (!nursery) return {};
    for (const int position : nursery->allProductsObject()) {
        const ProductData& egg = *IslandRecords::eggProducts[position];
        if (egg.myProduct.productid == goal.keyNumber())
            return "nursery-slot-" + std::to_string(Nursery::getSlotIndex(egg));
    }
    const auto homeless = ProductData::allIventoryProductData();
    return !homeless.empty() && homeless.back()->myProduct.productid == goal.keyNumber() ? "inventroy-place"
                                                                                         : "";
}

std::string GoalTargets::dragonButton(const GoalData& goal) {
    const int index = selected(PlacedNode::habitat);
    if (index < 0) return {};
    const int slot = slotOfDragon(*IslandRecords::productLands[index], goal.keyNumber(0), goal.keyNumber(1));
    return slot < 0 ? "" : "productland-slot-" + std::to_string(slot);
}

GoalData::Pointer GoalTargets::nextOfSeveral(const GoalData& goal) {
    if (goal.key().find(',') == std::string::npos) return nullptr;
    const int level = goal.keyNumber(1), guidance = goal.goalInfo.guidance;
    ProductData::List dragons;
    for (const auto& dragon : IslandRecords::activeProducts)
        if (habitatWith(dragon->myProduct.productid, level)) dragons.push_back(dragon);
    if (!dragons.empty()) {
        const auto rank = [](const auto& dragon) {
            return std::ranges::find(kindsToRaise, dragon->myProduct.productid);
        };
        const int kind = std::ranges::min(dragons, {}, rank)->myProduct.productid;
        return GoalData::create(GoalType::raiseDragon, std::to_string(kind) + "," + std::to_string(level),
                                guidance);
    }
    if (!IslandRecords::eggProducts.empty())
        return before(goal, GoalType::hatchEgg, IslandRecords::eggProducts.front()->myProduct.productid);
    const auto homeless = ProductData::allIventoryProductData();
    return homeless.empty() ? before(goal, GoalType::buyDragon, cheapestKind)
                            : before(goal, GoalType::placeDragon, homeless.back()->myProduct.productid);
}

bool GoalTargets::isHatched(int kind) {
    return !ProductData::allActiveProductDataForProductId(kind).empty();
}

GoalData::Pointer GoalTargets::before(const GoalData& goal, GoalType type, int kind) {
    return GoalData::create(type, std::to_string(kind), goal.goalInfo.guidance);
}

GoalData::Pointer GoalTargets::firstTaskOf(const GoalData::Pointer& goal) {
    const int kind = goal->keyNumber();
    const bool isEgg = hasKind(IslandRecords::eggProducts, kind),
               isInNursery = isEgg || hasKind(ProductData::allIventoryProductData(), kind);
    using enum GoalType;
    using enum GoalRules::Needs;
    switch (GoalRules::of(goal->type()).needs) {
        case noGuidance:
            return nullptr;
        case nothing:
            return goal;
        case farm:
            return IslandRecords::farms.empty() ? before(*goal, buyFarm, kind) : goal;
        case egg:
            return isEgg ? goal : before(*goal, buyDragon, kind);
        case dragonInNursery:
            return isInNursery ? goal : before(*goal, buyDragon, kind);
        case dragonInHabitat:
            return habitatWith(kind) ? goal : before(*goal, isInNursery ? hatchEgg : buyDragon, kind);
        case dragonsToRaise:
            return nextOfSeveral(*goal);
    }
    return nullptr;
}
