#include "game/park/EggPurchase.h"

#include <string>
#include <utility>

#include "game/app/GameApplication.h"
#include "game/challenges/Challenge.h"
#include "game/data/BuildingData.h"
#include "game/data/ProductData.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/goals/Goal.h"
#include "game/goals/OffscreenArrow.h"
#include "game/park/BreedLab.h"
#include "game/park/GameNode.h"
#include "game/park/Nursery.h"
#include "game/ui/Layout.h"

namespace {

constexpr float focusSeconds = 0.3f, tokenRise = 128;

struct Egg {
    int productId = 0;
    std::string price;
    bool isFree = false;
    std::function<void()> whenPlaced;
};
Egg egg;

Nursery* nurseryOfEgg() {
    const int index = IslandRecords::eggNurseryIndex;
    const auto& all = IslandRecords::nurseries;
    return index >= 0 && index < std::ssize(all) ? all[index]->node.get() : nullptr;
}

}  // namespace

void EggPurchase::createProductEgg(const DBProductInfo& kind, int nurseryIndex) {
    GameNode::cancelPlacing();  // a panel with eggs may open while another object is being placed
    GameApplication* application = GameApplication::sharedApplication();
    egg = {kind.productid, kind.price, false, nullptr};
    application->pendingEggProductIds = {kind.productid};
    application->gameState = IslandMode::buyingEgg;
    IslandRecords::eggNurseryIndex = nurseryIndex;
    if (Nursery* target = nurseryOfEgg()) {
        target->loadMenu();  // for its cancel button
        target->showArrowSprite();
        target->setFocus(focusSeconds);
        OffscreenArrow::showWhileChoosing({target});
    }
}

void EggPurchase::makeFree(std::function<void()> placed) {
    egg.isFree = true;
    whenPlaced(std::move(placed));
}

void EggPurchase::whenPlaced(std::function<void()> placed) {
    egg.whenPlaced = std::move(placed);
}

void EggPurchase::createProductFromBreedLab() {
    makeFree([] {
        BreedLab::finishCrossBreed();
        if (Nursery* nursery = nurseryOfEgg())
            Challenge::addRewardValueIndex(Challenge::dragonBred, nursery->parent(),
                                           nursery->position() + scaled(0, tokenRise));
    });
}

void EggPurchase::createProduct() {
    GameApplication::sharedApplication()->adSourceTag = "createProduct";
    // If the payment is refused, the nursery continues to wait for the egg.
    (void)Trade::pay(egg.isFree ? "" : egg.price, {"Product"}, [] {
        const Egg bought = std::exchange(egg, {});
        cancel();
        if (!ProductData::createProductInDatabase(bought.productId, true, 1, "")) return false;
        if (bought.whenPlaced) bought.whenPlaced();
        Goal::checkGoalCompletion(GoalType::buyDragon, std::to_string(bought.productId));
        return true;
    });
}

void EggPurchase::cancel() {
    if (Nursery* target = nurseryOfEgg()) target->removeArrowSprite();
    GameApplication::sharedApplication()->gameState = IslandMode::normal;
    PlacedNode::resetHighLightSelf();
}
