#include "game/store/InAppPanelMarket.h"

#include <algorithm>

#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/data/DBUserInfo.h"
#include "game/goals/Goal.h"
#include "game/market/MarketPanel.h"
#include "game/store/InAppController.h"
#include "game/store/InAppUSDInfo.h"
#include "game/store/PurchaseUnitByAds.h"
#include "game/store/StoreCards.h"
#include "game/ui/GuideArrow.h"

namespace {

// Filters without a caption have no button, because the catalogue has no such units yet.
struct Filter {
    int tab;
    const char *caption, *kind, *title;
};
constexpr Filter filters[] = {{0, "All", "", "Get More Resources"},
                              {2, "Gems", "bucks", "Get More Gems"},
                              {5, "Pack", "pack", "Get More Dragon Packs"},
                              {6, "Chest", "chest", "Get More Chests"},
                              {1, nullptr, "coins", "Get More Coins"},
                              {3, nullptr, "foods", "Get More Food"},
                              {4, nullptr, "special", "Get More Special Offers"},
                              {7, nullptr, "surprise", "Get More Dragon Surprises"}};
constexpr std::string_view bestValueUnitIds[] = {"bucks6", "bucks16", "coins6", "foods6", "pack4", "chest10"};
constexpr std::string_view bestSellerUnitIds[] = {"bucks3", "bucks13", "coins4", "foods2", "pack2", "chest2"};

constexpr const char* marketAdsPackUnitId = "pack2";
constexpr int minLevelForAdsPack = 50;

constexpr float listBottom = 78, listDrop = 76, filterDrop = 115, listDropBelowFilters = 154;
constexpr CardList::Grid grid{.rowHeight = 420, .columnDistance = 300, .enlargesCards = true};
constexpr TabRow::Style filterStyle{.scale = 0.88f};
constexpr Vec2 arrowTip{0, -20};
constexpr float sparksDrop = 190;

const Filter& filterOf(int tab) {
    return *std::ranges::find(filters, tab, &Filter::tab);
}

}  // namespace

bool InAppPanelMarket::init() {
    if (!StorePanel::init()) return false;
    showVideoCell = application->videoIconActive;
    loadedUnits = InAppUnit::loadInAppOfKinds({"pack", "chest", "bucks"});
    reorderInAppPurchase();
    if (RoyalPassManager::isPassForSale()) {
        InAppUnit* unit = InAppUnit::createInAppUnitNormal(application->royalPassUnitId);
        if (unit && unit->isBattlePass()) passUnit = unit;
    }
    guide();
    loadTableView(listDrop);
    showSparkAniamtion();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeInAppPanelMarket", "0", "0", 1);
    PLOMFirebaseManager::setCurrentScreen("Market", "InAppPanelMarket");
    return true;
}

bool InAppPanelMarket::isBestValueInAppUnit(std::string_view unitId) {
    return std::ranges::count(bestValueUnitIds, unitId) > 0;
}

bool InAppPanelMarket::isBestSellInAppUnit(std::string_view unitId) {
    return std::ranges::count(bestSellerUnitIds, unitId) > 0;
}

void InAppPanelMarket::reorderInAppPurchase() {
    shownUnits = loadedUnits;
    std::erase_if(shownUnits,
                  [this](const InAppUnit* unit) { return !unit->isKind(filterOf(currentTab).kind); });
    std::ranges::stable_partition(shownUnits, [](const InAppUnit* unit) { return !unit->isKind("bucks"); });
    if (application->currentUser->level >= minLevelForAdsPack && TagManager::getPurchaseUnitsByAdsEnable())
        offerPackForVideos();
}

void InAppPanelMarket::offerPackForVideos() {
    const auto pack = std::ranges::find(shownUnits, marketAdsPackUnitId, &InAppUnit::unitId);
    if (pack == shownUnits.end()) return;
    (*pack)->adsUnlock = !PurchaseUnitByAds::create(marketAdsPackUnitId).isClaimCompleted();
    if ((*pack)->adsUnlock) std::rotate(shownUnits.begin(), pack, pack + 1);
}

void InAppPanelMarket::guide() {
    Goal* goals = Goal::sharedManager();
    if (!goals->guidedGoal) return;
    const bool leadsHere = goals->guides(GoalType::buyOffer);
    if (leadsHere) guidedUnitId = goals->guidedGoal->key();
    goals->showStep(leadsHere ? GuidanceStep::storeUnit : GuidanceStep::none);
}

void InAppPanelMarket::loadTableView(float spaceAbove) {
    if (has(tableView)) removeChild(tableView.get());
    tableView = add(CardList::create({panelSize.width, panelSize.height - scaled(spaceAbove + listBottom)},
                                     grid, [this](int position) { return loadCellContent(position); }),
                    {0, scaled(listBottom)});
    showCards();
    const auto guided = std::ranges::find(shownUnits, guidedUnitId, &InAppUnit::unitId);
    if (guided != shownUnits.end())
        tableView->scrollToCard(firstUnitPosition() + static_cast<int>(guided - shownUnits.begin()));
}

void InAppPanelMarket::showCards() {
    tableView->showCards(firstUnitPosition() + static_cast<int>(shownUnits.size()));
}

void InAppPanelMarket::showSparkAniamtion() {
    if (TagManager::getIsAnimationInAppEnabled() != 1 && !GameApplication::isTestMode()) return;
    Skeleton* sparks = Skeleton::create(skeletalAnimationInAppPath + "7923/7923a.skel");
    sparks->setScale(deviceScale());
    sparks->play("1", true);
    add(sparks, {0, panelSize.height - scaled(sparksDrop)}, 1);
}

void InAppPanelMarket::loadAllTab() {
    std::vector<TabRow::Tab> buttons;
    const std::string picture = storeTabPath + "btn-tab-dragon-category";
    for (const Filter& filter : filters)
        if (filter.caption)
            buttons.push_back({filter.tab, std::string("filter-") + filter.kind, filter.caption,
                               picture + ".png", picture + "-selected.png"});
    add(TabRow::create(buttons, filterStyle, [this](int tab) { tabCallBack(tab); }),
        {middle().x, panelSize.height - scaled(filterDrop)}, 1)
        ->select(currentTab);
    loadTableView(listDropBelowFilters);
}

void InAppPanelMarket::tabCallBack(int tab) {
    playSound("click");
    currentTab = tab;
    if (MarketPanel* market = MarketPanel::getSharedManager()) market->loadBarTitle(filterOf(tab).title);
    reorderInAppPurchase();
    loadTableView(listDropBelowFilters);
}

Node* InAppPanelMarket::loadCellContent(int position) {
    if (passUnit && position == 0)
        return StoreCards::forPass(*passUnit, [this] { royalPassButtonClicked(); });
    if (position < firstAdsPackPosition()) return StoreCards::forVideo([this] { adsButtonClicked(); });
    if (position < firstUnitPosition()) {
        InAppUnit& pack = *adsPackUnits[position - firstAdsPackPosition()];
        return StoreCards::forAdsPack(pack, [this, &pack] { showDetails(pack, "gaeInAppTapped_AdsPack"); });
    }
    InAppUnit& unit = *shownUnits[position - firstUnitPosition()];
    Node* card = StoreCards::forUnit(unit, [this, &unit] { showDetails(unit, "gaeInAppTapped"); });
    if (unit.unitId == guidedUnitId) addGuideArrow(*card, arrowTip, Pointing::down, 1, 2);
    return card;
}

void InAppPanelMarket::royalPassButtonClicked() {
    // The season may have ended since the list was made.
    if (!RoyalPassManager::isPassForSale()) {
        passUnit = nullptr;
        return showCards();
    }
    if (!InAppController::completePurchase(*passUnit, {"InAppPanelMarket"})) return;
    close();
    MarketPanel::closeIfOpen();
    RoyalPassManager::royalPassCallBack();
}

void InAppPanelMarket::adsButtonClicked() {
    if (!StoreCards::showFreeVideo(*this, "InAppPanelMarket")) return;
    showVideoCell = false;
    showCards();
}

void InAppPanelMarket::showDetails(InAppUnit& unit, const char* event) {
    application->adSourceTag = "InAppPanelMarket";
    PLOMFirebaseManager::sendAnalyticsEvent(event, "0", "0", 0);
    InAppUSDInfo::open(unit, InAppUSDInfo::Opener::market);
}
