#include "game/market/MarketTab.h"

#include "engine/core/Numbers.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/market/MarketPanel.h"
#include "game/park/GameNode.h"
#include "game/pending/Goals.h"
#include "game/ui/Layout.h"
#include "game/ui/Sounds.h"

namespace {

constexpr float listBottom = 78, listTop = 76;  // from the panel's edges: the cards pass below the bars
constexpr CardList::Grid cards{420, 310};

}  // namespace

bool MarketTab::init() {
    if (!ShopPanel::init()) return false;
    listWares();
    guide();
    loadTableView(scaled(listBottom), panelSize.height - scaled(listTop), cards);
    PLOMFirebaseManager::sendAnalyticsEvent(std::string("gae") + traits.name);
    PLOMFirebaseManager::setCurrentScreen("Market", traits.name);
    return true;
}

void MarketTab::guide() {
    Goal* goals = Goal::sharedManager();
    if (goals->currentGoals.empty()) return;
    const Goal::Guided& goal = goals->currentGoals.front();
    const bool leadsHere = goal.type == traits.goalType;
    goals->guidanceStep = leadsHere ? traits.guidanceStep : 0;
    if (leadsHere) guidedId = toInt(goal.key);
    goals->setAnimation();
}

void MarketTab::startPlacing(int gameState, int kind) {
    playSound("button-tab-buy.mp3");
    GameApplication* application = GameApplication::sharedApplication();
    application->gameState = gameState;
    application->pendingEggProductIds = {kind};
    if (application->gameNode) application->gameNode->createTileSprite();
    MarketPanel::closeIfOpen();
}
