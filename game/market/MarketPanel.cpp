#include "game/market/MarketPanel.h"

#include <algorithm>

#include "engine/draw/Textures.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"
#include "game/data/Resources.h"
#include "game/market/BusinessPanel.h"
#include "game/market/BuyProduct.h"
#include "game/market/BuyProductLand.h"
#include "game/park/GameNode.h"
#include "game/park/PlacedNode.h"
#include "game/pending/Goals.h"
#include "game/pending/Market.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/Layout.h"
#include "game/ui/ModernLook.h"

namespace {

constexpr int topBarZ = 2, bottomBarZ = 3, arrowZ = 5;
constexpr float tabGap = 5, tabHeight = 42, captionSize = 20, arrowHeight = 90;
constexpr Color3B shownCaption{242, 167, 53}, otherCaption{215, 205, 200};
constexpr float islandZoom = 0.7f, zoomSeconds = 0.5f;

enum Number { dragons = 12, habitats = 13, buildings = 15, resources = 19 };

// From left to right.
struct Tab {
    int number;
    const char *caption, *title, *picture, *sound;
    StorePanel* (*create)();
    int z;
    int wallet;  // the resource that is mostly spent here
    // The goal that is reached here, the steps of the guidance while another tab is shown and after a purchase, when the
    // player is to choose a place.
    int goalType, tabStep, placeStep;
};
template <class Content>
StorePanel* newTab() {
    return Content::create();
}
constexpr Tab tabs[] = {
    {habitats, "Habitats", "Habitats", "btn-buy-product-land", "market-habitats", newTab<BuyProductLand>, 1,
     ResourceId::coins, MarketTab::buildHabitat, 30, 32},
    {dragons, "Dragons", "All Dragons", "btn-animal-market", "market-products", newTab<BuyProduct>, 1,
     ResourceId::bucks, MarketTab::buyDragon, 3, 4},
    {buildings, "Buildings", "Business", "btn-buildings-market", "market-buildings", newTab<BusinessPanel>, 2,
     ResourceId::coins, MarketTab::buildFarm, 201, 203},
    {resources, "Resource", "Get More Resources", "btn-buckcoin-market", "market-resource",
     newTab<InAppPanelMarket>, 2, ResourceId::bucks, MarketTab::buyOffer, 401, -1},
};

WeakPtr<MarketPanel> opened;

const Tab* findTab(int number) {
    const Tab* found = std::ranges::find(tabs, number, &Tab::number);
    return found == std::end(tabs) ? nullptr : found;
}

// The tab that the player's goal needs, or null.
const Tab* guidedTab() {
    const auto& goals = Goal::sharedManager()->currentGoals;
    const Tab* found =
        goals.empty() ? std::end(tabs) : std::ranges::find(tabs, goals.front().type, &Tab::goalType);
    return found == std::end(tabs) ? nullptr : found;
}

}  // namespace

MarketPanel* MarketPanel::sharedManager() {
    if (!opened) opened = make<MarketPanel>();
    return opened.get();
}

MarketPanel* MarketPanel::getSharedManager() {
    return opened.get();
}

MarketPanel* MarketPanel::open(int tab) {
    MarketPanel* market = sharedManager();
    if (market) market->loadPanel(tab);
    return market;
}

void MarketPanel::close() {
    if (opened) opened->removeFromParentAndCleanup(true);
}

bool MarketPanel::init() {
    if (!initWithTouch()) return false;
    PlacedNode::resetHighLightSelf();

    loadBackground(lookPicture(storePath + "bg-store-panel-large.png", "bg-store-panel-large.jpg"));
    loadTopBar(lookPicture(storePath + "bg-store-panel-large-top.png", "bg-store-panel-large-top.png"));
    topBar->setZ(topBarZ);
    loadBottomBar(lookPicture(storePath + "bg-store-panel-large-down.png", "bg-store-panel-large-down.png"));
    bottomBar->setZ(bottomBarZ);
    loadCrossButton(lookPicture(crossPicture, "btn-cross-normal.png"));

    if (const auto& island = GameApplication::sharedApplication()->gameNode) {
        island->setScaleWithAnimation(islandZoom, zoomSeconds);
        island->objectIsCulling(true);
    }
    return true;
}

void MarketPanel::loadStoreMenu() {
    if (has(tabMenu)) removeChild(tabMenu.get());
    tabMenu = Menu::create();
    for (const Tab& tab : tabs) {
        if (tab.number == resources && TagManager::getInAppEnabled() != 2) continue;
        const bool isShown = tab.number == currentTab;
        const std::string plain = buttonMarketPath + tab.picture, selected = plain + "-selected.png";
        ImageItem* button = createButton(isShown ? selected : plain + ".png", selected);
        button->setScale(deviceScale());
        button->setTag(tab.number);
        button->setCallback([this](MenuItem* sender) { loadPanel(sender->tag()); });
        addButtonLowerText(button, tab.caption, captionSize);
        button->child<Label>("lblLowerText")->setTextColor(isShown ? shownCaption : otherCaption);
        tabMenu->addChild(button);
    }
    tabMenu->alignInRow(scaled(tabGap));
    tabMenu->setPosition(panelSize.width / 2, scaled(tabHeight));
    addChild(tabMenu.get(), bottomBarZ);
}

void MarketPanel::loadPanel(int number) {
    if (std::exchange(isFirstLoad, false))
        if (const Tab* guided = guidedTab()) number = guided->number;
    const Tab* tab = findTab(number);
    if (!tab || number == currentTab) return;
    currentTab = number;
    loadStoreMenu();
    guide();

    if (has(tabContent)) removeChild(tabContent.get());
    Sound::playEffect(soundPath + tab->sound + ".mp3");
    tabContent = tab->create();
    addChild(tabContent.get(), tab->z);
    loadBarTitle(tab->title);
    loadWallet(tab->wallet);
}

// The tab's own guidance follows when it is made; the arrow stays until the next choice.
void MarketPanel::guide() {
    if (has(arrowSprite)) removeChild(arrowSprite.get());
    Goal* goals = Goal::sharedManager();
    if (goals->currentGoals.empty()) return;
    const Tab* guided = guidedTab();
    goals->guidanceStep = guided && guided->number != currentTab ? guided->tabStep : 0;
    if (!guided) goals->removeGoalAssistence(false);
    if (goals->guidanceStep == 0) return goals->setAnimation();
    const Node* button = tabMenu->childByTag(guided->number);
    if (!button) return;
    const Vec2 tip{tabMenu->x() + button->x(), scaled(arrowHeight)};
    arrowSprite = addGuideArrow(*this, tip, Pointing::down, deviceScale(), arrowZ);
}

void MarketPanel::settleGuidance() const {
    Goal* goals = Goal::sharedManager();
    const Tab* tab = findTab(currentTab);
    if (goals->currentGoals.empty() || !tab) return;
    if (goals->guidanceStep == tab->placeStep) return goals->setAnimation();
    goals->guidanceStep = 0;
    goals->goalFullStep();
}

void MarketPanel::removeFromParentAndCleanup(bool cleanup) {
    if (const auto& island = GameApplication::sharedApplication()->gameNode) island->objectIsCulling(false);
    opened = nullptr;
    StorePanel::removeFromParentAndCleanup(cleanup);
    settleGuidance();
    // Others keep the pictures and open the market at once the next time.
    if (application->isLowDevice) Textures::dropUnused();
}
