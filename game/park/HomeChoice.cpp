#include "game/park/HomeChoice.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/core/Random.h"
#include "game/Panels.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/data/BuildingData.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/data/Elements.h"
#include "game/data/ProductLandData.h"
#include "game/data/WithinReach.h"
#include "game/goals/Goal.h"
#include "game/goals/GoalTargets.h"
#include "game/goals/OffscreenArrow.h"
#include "game/market/ObjectPrice.h"
#include "game/park/Nursery.h"
#include "game/park/ProductLand.h"
#include "game/ui/AlertView.h"

namespace {

std::function<void(int)> whenChosen;

// Called after a tap on "Buy Habitat": opens the market at a suitable habitat. If the player can pay for it, an
// arrow points to it, and for a dragon that waits in the nursery, the guidance continues until it has a home.
void offerHabitat(const DBProductsLandInfo& habitat, int dragon) {
    Goal* goals = Goal::sharedManager();
    const bool canPay = isWithinReach(habitat.level_id, priceOf(habitat));
    if (canPay && GoalTargets::isInNursery(dragon))
        goals->guideTo(GoalType::placeDragon, std::to_string(dragon));
    else
        goals->guideTo(GoalType::buyHabitat, std::to_string(habitat.products_landid));
    loadStorePanel(Panel::habitatMarket);
    if (!canPay) goals->removeGoalAssistence(false);
}

bool ownsHabitatFor(int element) {
    return std::ranges::any_of(IslandRecords::productLands, [element](const auto& land) {
        return land->productsLandInfo.element == element;
    });
}

bool accepts(int habitat, const DBProductInfo& kind) {
    const auto& land = IslandRecords::productLands[habitat]->node;
    return land && land->isProductAddPossible(kind);
}

}  // namespace

void HomeChoice::askForHabitat(const DBProductInfo& kind, std::function<void()> beforeMarket) {
    const std::string name = Elements::nameOfElement(kind.element),
                      title = localized("Need %@ habitat", name),
                      reason = ownsHabitatFor(kind.element)
                                   ? localized("You need another %@ habitat to place this Dragon", name)
                                   : localized("You need the %@ habitat to place this Dragon", name);
    const auto habitat = DBProductsLandInfo::create(habitatFor(kind.element));
    if (PlayerState::currentUser->level < habitat.level_id) {
        showAlert(title, reason + "\n" + localized("Level %@ required!", habitat.level_id), {{"OK"}});
        return;
    }
    const auto buy = [habitat, dragon = kind.productid, beforeMarket = std::move(beforeMarket)] {
        if (beforeMarket) beforeMarket();
        offerHabitat(habitat, dragon);
    };
    showAlert(title, reason, {{"Buy Habitat", buy}});
}

int HomeChoice::habitatFor(int element) {
    const auto kinds = DBProductsLandInfo::allProductsLandWithElement(element);
    return kinds.empty() ? 1 : kinds.front().products_landid;
}

bool HomeChoice::isPossible(const DBProductInfo& kind, int exceptHabitat) {
    for (int i = 0; i < std::ssize(IslandRecords::productLands); ++i)
        if (i != exceptHabitat && accepts(i, kind)) return true;
    return false;
}

bool HomeChoice::begin(const DBProductInfo& kind, IslandMode::Mode state, std::function<void(int)> chosen,
                       int exceptHabitat) {
    GameApplication* application = GameApplication::sharedApplication();
    std::vector<int> own, others;  // habitats of the dragon's element, and those for all elements
    for (int i = 0; i < std::ssize(IslandRecords::productLands); ++i) {
        const auto& land = IslandRecords::productLands[i];
        if (i == exceptHabitat || !accepts(i, kind)) continue;
        (land->productsLandInfo.element > 0 ? own : others).push_back(i);
    }
    if (own.empty() && others.empty()) {
        askForHabitat(kind);
        return false;
    }
    PlacedNode::resetHighLightSelf();
    whenChosen = std::move(chosen);
    application->gameState = state;
    application->productAddLandIndices = own;
    application->productAddLandIndices.insert(application->productAddLandIndices.end(), others.begin(),
                                              others.end());
    Goal::sharedManager()->restartGuidance();  // removes its arrow, so that only the habitats have arrows
    std::vector<PlacedNode*> habitats;
    for (const int index : application->productAddLandIndices) {
        habitats.push_back(IslandRecords::productLands[index]->node.get());
        IslandRecords::productLands[index]->node->setProductAdd();
    }
    OffscreenArrow::showWhileChoosing(habitats);
    if (!IslandRecords::nurseries.empty() && IslandRecords::nurseries.front()->node)
        IslandRecords::nurseries.front()->node->loadMenu();  // for its cancel button
    // Last, because opening the nursery's buttons moves the camera too.
    const std::vector<int>& preferred = own.empty() ? others : own;
    IslandRecords::productLands[preferred[Random::system() % preferred.size()]]->node->setFocus();
    return true;
}

void HomeChoice::choose(int habitat) {
    const auto chosen = std::exchange(whenChosen, nullptr);
    cancel();
    if (chosen) chosen(habitat);
}

void HomeChoice::cancel() {
    GameApplication* application = GameApplication::sharedApplication();
    application->gameState = IslandMode::normal;
    for (const int index : std::exchange(application->productAddLandIndices, {}))
        if (const auto& land = IslandRecords::productLands[index]->node) land->resetProductAdd();
    PlacedNode::resetHighLightSelf();  // deselects the nursery with the cancel button
}
