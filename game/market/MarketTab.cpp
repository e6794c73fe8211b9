#include "game/market/MarketTab.h"

#include "engine/core/Numbers.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/goals/Goal.h"
#include "game/market/MarketPanel.h"
#include "game/park/GameNode.h"
#include "game/ui/Layout.h"
#include "game/ui/Sounds.h"

namespace {

constexpr float listBottom = 78, listTop = 76;  // distances from the panel's edges; cards pass under the bars
constexpr CardList::Grid cards{.rowHeight = 420, .columnDistance = 310, .enlargesCards = true};

}  // namespace

bool MarketTab::init() {
    if (!ShopPanel::init()) return false;
    listItems();
    guide();
    loadList();
    PLOMFirebaseManager::sendAnalyticsEvent(std::string("gae") + traits.name);
    PLOMFirebaseManager::setCurrentScreen("Market", traits.name);
    return true;
}

void MarketTab::loadList() {
    loadListBelow(listTop);
}

void MarketTab::loadListBelow(float drop) {
    CardList::Grid grid = cards;
    if (items.size() == 1) grid.columns = 1;  // a single card is centred
    loadTableView(scaled(listBottom), panelSize.height - scaled(drop), grid);
}

void MarketTab::guide() {
    Goal* goals = Goal::sharedManager();
    const bool leadsHere = goals->guides(traits.goalType);
    if (leadsHere) guidedId = goals->guidedGoal->keyNumber();
    goals->showStep(leadsHere ? traits.guidanceStep : GuidanceStep::none);
}

void MarketTab::startPlacing(int gameState, const ShopItem& item) {
    playSound("button-tab-buy.mp3");
    GameApplication* application = GameApplication::sharedApplication();
    application->gameState = gameState;
    application->pendingEggProductIds = {item.id};
    if (application->gameNode) application->gameNode->createTileSprite(item.price);
    MarketPanel::closeIfOpen();
}
