#include "game/store/InAppPanel.h"

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/data/Resources.h"
#include "game/goals/Goal.h"
#include "game/store/InAppController.h"
#include "game/store/StoreCards.h"
#include "game/ui/DesignCanvas.h"

namespace {

constexpr float listDrop = 76, ribbonDrop = 122, listDropBelowRibbon = 150;
constexpr CardList::Grid grid{.rowHeight = 420, .columnDistance = 300, .enlargesCards = true};
constexpr TextPlace ribbonWords{{0, 4}, 28, {500, 0}};
constexpr Color3B backgroundShade{110, 105, 150};
constexpr Color4B ribbonInk{255, 240, 90};

}  // namespace

bool InAppPanel::init() {
    if (!initWithTouch()) return false;
    Goal::sharedManager()->removeGoalAssistence(false);
    loadBackground(imagesSummonPath + "bg-summon.png");
    background->setColor(backgroundShade);
    loadTopBar();
    loadCrossButton();
    loadBarTitle("Get More Resources");
    loadWallet(ResourceId::bucks);
    showAdsCell = application->videoIconActive;
    units = InAppUnit::loadInAppOfKinds({"bucks"});

    const bool isFirst = InAppUnit::isFirstTimePurchase();
    loadTableView(isFirst ? listDropBelowRibbon : listDrop);
    if (isFirst) {
        DesignCanvas& ribbon =
            DesignCanvas::addTo(*this, {middle().x, panelSize.height - scaled(ribbonDrop)});
        ribbon.picture(inAppPurchasePath + "offer-ribbon.png");
        ribbon.text("FIRST PURCHASE - Get x2 Bonus!", ribbonWords)->setTextColor(ribbonInk);
    }
    PLOMFirebaseManager::sendAnalyticsEvent("gaeInAppPanel", "0", "0", 1);
    PLOMFirebaseManager::setCurrentScreen("Market", "InAppPanel");
    return true;
}

void InAppPanel::loadInAppButton() {
    if (units.empty()) return;
    addButton(*this,
              {.name = "buy-first",
               .picture = buttonPath + "btn-rect-green.png",
               .title = "In App Purchase",
               .at = middle()},
              [this] { buttonClicked(*units.front()); });
}

void InAppPanel::loadTableView(float spaceAbove) {
    tableView = add(CardList::create({panelSize.width, panelSize.height - scaled(spaceAbove)}, grid,
                                     [this](int position) { return loadCellContent(position); }),
                    {});
    showCards();
}

void InAppPanel::showCards() {
    tableView->showCards(static_cast<int>(units.size()) + showAdsCell);
}

Node* InAppPanel::loadCellContent(int position) {
    if (showAdsCell && position == 0) return StoreCards::forVideo([this] { adsButtonClicked(); });
    InAppUnit& unit = *units[position - showAdsCell];
    return StoreCards::forUnit(unit, [this, &unit] { buttonClicked(unit); });
}

void InAppPanel::buttonClicked(const InAppUnit& unit) {
    application->offerSourceTag = "InAppPanel";
    if (InAppController::completePurchase(unit, {"InAppPanel"})) close();
}

void InAppPanel::adsButtonClicked() {
    playSound("get-free-gems");
    StoreCards::showFreeVideo(*this, "InAppPanel");
    showAdsCell = false;
    showCards();
}
