#include "game/market/MarketPanel.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"
#include "game/data/Resources.h"
#include "game/goals/Goal.h"
#include "game/market/BusinessPanel.h"
#include "game/market/BuyProduct.h"
#include "game/market/BuyProductLand.h"
#include "game/park/GameNode.h"
#include "game/store/InAppPanelMarket.h"
#include "game/ui/CardList.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/Layout.h"
#include "game/ui/ModernLook.h"
#include "game/ui/Sounds.h"

namespace {

constexpr int topBarZ = 2, bottomBarZ = 3, arrowZ = 5;
constexpr float tabY = 42, arrowTipY = 90;
constexpr TabRow::Style tabStyle{
    .captionSize = 20, .captionHeight = 0.2f, .selectedCaptionColor = {242, 167, 53}};
constexpr float islandZoom = 0.7f, zoomSeconds = 0.5f;

struct Tab {
    int number;
    const char *caption, *title, *picture, *sound;
    StorePanel* (*create)();
    int z;
    int wallet;  // the resource most often spent here
    // The goal that can be reached here, and the guidance step while another tab is shown.
    GoalType goalType;
    GuidanceStep tabStep;
};
template <class Content>
StorePanel* newTab() {
    return Content::create();
}
// From left to right.
constexpr Tab tabs[] = {
    {Panel::habitatMarket, "Habitats", "Habitats", "btn-buy-product-land", "market-habitats",
     newTab<BuyProductLand>, 1, ResourceId::coins, GoalType::buyHabitat, GuidanceStep::habitatsTab},
    {Panel::dragonMarket, "Dragons", "All Dragons", "btn-animal-market", "market-products",
     newTab<BuyProduct>, 1, ResourceId::bucks, GoalType::buyDragon, GuidanceStep::buyDragon},
    {Panel::buildingMarket, "Buildings", "Business", "btn-buildings-market", "market-buildings",
     newTab<BusinessPanel>, 2, ResourceId::coins, GoalType::buyFarm, GuidanceStep::buildingsTab},
    {Panel::resourceMarket, "Resource", "Get More Resources", "btn-buckcoin-market", "market-resource",
     newTab<InAppPanelMarket>, 2, ResourceId::bucks, GoalType::buyOffer, GuidanceStep::storeTab},
};

const Tab* findTab(int number) {
    const Tab* found = std::ranges::find(tabs, number, &Tab::number);
    return found == std::end(tabs) ? nullptr : found;
}

bool isAvailable(const Tab& tab) {
    return tab.number != Panel::resourceMarket || TagManager::isStoreOpen();
}

// Returns the tab needed for the player's current goal, or null.
const Tab* guidedTab() {
    const auto& goal = Goal::sharedManager()->guidedGoal;
    const Tab* found = goal ? std::ranges::find(tabs, goal->type(), &Tab::goalType) : std::end(tabs);
    return found == std::end(tabs) ? nullptr : found;
}

}  // namespace

MarketPanel* MarketPanel::sharedManager() {
    MarketPanel* market = getSharedManager();
    return market ? market : make<MarketPanel>();
}

MarketPanel* MarketPanel::getSharedManager() {
    return findOpen<MarketPanel>();
}

MarketPanel* MarketPanel::open(int tab) {
    MarketPanel* market = sharedManager();
    if (market) market->loadPanel(tab);
    return market;
}

int MarketPanel::tabForGoal() {
    const Tab* guided = guidedTab();
    return guided && isAvailable(*guided) ? guided->number : Panel::dragonMarket;
}

void MarketPanel::closeIfOpen() {
    if (MarketPanel* market = getSharedManager()) market->close();
}

bool MarketPanel::init() {
    if (!initWithTouch()) return false;
    GameNode::cancelPlacing();

    loadBackground(pictureForDesign(storePath + "bg-store-panel-large.png", "bg-store-panel-large.jpg"));
    loadFarmland();
    loadTopBar(pictureForDesign(storePath + "bg-store-panel-large-top.png", "bg-store-panel-large-top.png"));
    topBar->setZ(topBarZ);
    loadBottomBar(
        pictureForDesign(storePath + "bg-store-panel-large-down.png", "bg-store-panel-large-down.png"));
    bottomBar->setZ(bottomBarZ);
    loadCrossButton(pictureForDesign(crossPicture, "btn-cross-normal.png"));
    loadStoreMenu();

    if (const auto& island = GameApplication::sharedApplication()->gameNode) {
        island->setScaleWithAnimation(islandZoom, zoomSeconds);
        island->objectIsCulling(true);
    }
    return true;
}

// A landscape behind the farms, because there are too few of them to fill the panel.
void MarketPanel::loadFarmland() {
    farmland =
        add(Sprite::create(storePath + "market-farmland.jpg"), background->position(), background->z());
    const Size backgroundSize = sizeInParent(*background), picture = farmland->size();
    farmland->setScale(
        std::max(backgroundSize.width / picture.width, backgroundSize.height / picture.height));
}

void MarketPanel::loadStoreMenu() {
    std::vector<TabRow::Tab> buttons;
    for (const Tab& tab : tabs) {
        if (!isAvailable(tab)) continue;
        const std::string plain = buttonMarketPath + tab.picture;
        buttons.push_back({tab.number, tab.sound, tab.caption, plain + ".png", plain + "-selected.png"});
    }
    tabMenu = add(TabRow::create(buttons, tabStyle, [this](int number) { loadPanel(number); }),
                  {panelSize.width / 2, scaled(tabY) * CardList::growth()}, bottomBarZ);
}

void MarketPanel::loadPanel(int number) {
    const Tab* tab = findTab(number);
    if (!tab || number == currentTab) return;
    currentTab = number;
    tabMenu->select(number);
    farmland->setVisible(number == Panel::buildingMarket);
    guide();

    if (has(tabContent)) removeChild(tabContent.get());
    playSound(tab->sound);
    tabContent = tab->create();
    addChild(tabContent.get(), tab->z);
    loadBarTitle(tab->title);
    loadWallet(tab->wallet);
}

// Shows an arrow to the tab needed for the goal. When that tab is created, it starts its own guidance.
void MarketPanel::guide() {
    if (has(arrowSprite)) removeChild(arrowSprite.get());
    Goal* goals = Goal::sharedManager();
    if (!goals->guidedGoal) return;
    // Ends a temporary guidance that leads elsewhere. This restores the tutorial's step, which may need a
    // tab, so guidedTab is called again.
    if (!guidedTab()) goals->removeGoalAssistence(false);
    const Tab* guided = guidedTab();
    if (!guided || guided->number == currentTab) return goals->showStep(GuidanceStep::none);
    goals->guidanceStep = guided->tabStep;
    Node* button = tabMenu->childByTag(guided->number);
    if (!button) return;
    const Vec2 tip{tabMenu->x() + button->x(), scaled(arrowTipY)};
    arrowSprite = addGuideArrow(*this, tip, Pointing::down, deviceScale(), arrowZ, button);
}

// Returns to the battle hub if the player came from there. Not called when a purchase closes the market, so
// that the player can place the purchase on the island.
void MarketPanel::crossCallBack(MenuItem* sender) {
    const bool returnsToHub = application->returnToBattleHub;
    StorePanel::crossCallBack(sender);
    if (returnsToHub) loadStorePanel(Panel::battleHub);
}

void MarketPanel::onClose() {
    application->returnToBattleHub = false;
    if (const auto& island = GameApplication::sharedApplication()->gameNode) island->objectIsCulling(false);
    dropPicturesSoon();
}
