#include "game/market/ProductPurchasePanel.h"

#include "game/app/GameApplication.h"
#include "game/data/DBUserInfo.h"
#include "game/data/WithinReach.h"
#include "game/goals/Goal.h"
#include "game/park/PLOMScoreBar.h"
#include "game/store/PackOffer.h"
#include "game/ui/GuideArrow.h"

namespace {

constexpr float arrowTipX = -25, arrowScale = 0.8f;

}  // namespace

bool ProductPurchasePanel::init(int productId, Opener opener) {
    if (!initWithKind(productId)) return false;
    delegate = std::move(opener);
    guide();
    playSound("market-product-tap");
    return true;
}

void ProductPurchasePanel::guide() {
    Goal* goals = Goal::sharedManager();
    const auto leadsHere = [&] {
        return goals->guides(GoalType::buyDragon) && goals->guidedGoal->keyNumber() == productInfo.productid;
    };
    // Ends a temporary guidance that leads elsewhere; the tutorial's step is restored.
    if (!leadsHere()) goals->removeGoalAssistence(false);
    goals->guidanceStep = leadsHere() ? GuidanceStep::buyDragon : GuidanceStep::none;
    if (!leadsHere()) return;
    if (buyButton && isWithinReach(productInfo.level, productInfo.price))
        addGuideArrow(*buyButton, {arrowTipX, buyButton->middle().y}, Pointing::right, arrowScale, 2);
}

void ProductPurchasePanel::placingStarted() {
    if (productInfo.level == application->currentUser->level) PLOMScoreBar::setExclamatoryDisabled();
    if (const auto opener = std::exchange(delegate, nullptr).lock())
        opener->ProductPurchasePanelDelegateCallBack();
}

void ProductPurchasePanel::offerResources() {
    openResourceOffer("BuyProduct");
}
