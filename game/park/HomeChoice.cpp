#include "game/park/HomeChoice.h"

#include <utility>
#include <vector>

#include "engine/core/Random.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/battle/Elements.h"
#include "game/data/BuildingData.h"
#include "game/data/DBProductInfo.h"
#include "game/data/ProductLandData.h"
#include "game/park/GameHud.h"
#include "game/park/Nursery.h"
#include "game/park/ProductLand.h"
#include "game/pending/Goals.h"
#include "game/ui/AlertView.h"

namespace {

constexpr int habitatMarket = 13;

std::function<void(int)> whenSettled;

// Answers "Buy Habitat" with the market, and with a goal that points at the right kind when no other goal leads.
class HabitatOffer : public AlertViewDelegate {
public:
    void alertViewCallBack(int, int) override {
        if (Goal::sharedManager()->currentGoals.empty()) {
            const auto kinds = DBProductsLandInfo::allProductsLandWithElement(neededElement);
            Goal::guideToHabitat(kinds.empty() ? 1 : kinds.front().products_landid);
        }
        GameHud::loadStorePanel(habitatMarket);
    }
    int neededElement = 0;
} offer;

void askForHabitat(int element) {
    offer.neededElement = element;
    const std::string name = Elements::nameOfElement(element);
    AlertView* alert = AlertView::create(localized("Need %@ habitat", name),
                                         localized("You need %@ habitat to place this Dragon", name),
                                         Delegate<AlertViewDelegate>::lasting(offer));
    alert->addButtonWithTitle("Buy Habitat");
    alert->alertTag = 1;
    alert->show();
}

}  // namespace

bool HomeChoice::begin(const DBProductInfo& kind, State state, std::function<void(int)> settled,
                       int exceptHabitat) {
    GameApplication* application = GameApplication::sharedApplication();
    std::vector<int> own, others;  // of its element, and those that take all
    for (int i = 0; i < std::ssize(IslandRecords::productLands); ++i) {
        const auto& land = IslandRecords::productLands[i];
        if (i == exceptHabitat || !land->node || !land->node->isProductAddPossible(kind)) continue;
        (land->productsLandInfo.element > 0 ? own : others).push_back(i);
    }
    if (own.empty() && others.empty()) {
        askForHabitat(kind.element);
        return false;
    }
    const std::vector<int>& preferred = own.empty() ? others : own;
    IslandRecords::productLands[preferred[Random::system() % preferred.size()]]->node->setFocus();

    PlacedNode::resetHighLightSelf();
    whenSettled = std::move(settled);
    application->gameState = state;
    application->productAddLandIndices = own;
    application->productAddLandIndices.insert(application->productAddLandIndices.end(), others.begin(),
                                              others.end());
    for (const int index : application->productAddLandIndices)
        IslandRecords::productLands[index]->node->setProductAdd();
    if (!IslandRecords::nurseries.empty() && IslandRecords::nurseries.front()->node)
        IslandRecords::nurseries.front()->node->loadMenu();  // with the button to cancel
    return true;
}

void HomeChoice::choose(int habitat) {
    const auto settled = std::exchange(whenSettled, nullptr);
    cancel();
    if (settled) settled(habitat);
}

void HomeChoice::cancel() {
    GameApplication* application = GameApplication::sharedApplication();
    application->gameState = 1;
    for (const int index : std::exchange(application->productAddLandIndices, {}))
        if (const auto& land = IslandRecords::productLands[index]->node) land->resetProductAdd();
    PlacedNode::resetHighLightSelf();  // the nursery, which showed the button to cancel
}
