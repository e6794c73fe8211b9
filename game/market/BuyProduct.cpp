#include "game/market/BuyProduct.h"

#include "engine/scene/ClipNode.h"
#include "engine/skeleton/Skeleton.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"
#include "game/market/MarketPanel.h"
#include "game/park/PLOMScoreBar.h"

namespace {

constexpr int lastFilterElement = 6;
constexpr float filterMiddle = 115, filterBottom = 154;  // distances below the panel's upper edge
constexpr int minStarsToGlow = 4, glowFigure = 7635;
// Relative to the card's centre. Covers only the picture, not the name below it.
constexpr Rect glowArea{-132, -66, 264, 254};

}  // namespace

void BuyProduct::loadList() {
    loadListBelow(filterBottom);
    loadAllTab();
}

void BuyProduct::loadAllTab() {
    std::vector<TabRow::Tab> buttons;
    for (int element = 0; element <= lastFilterElement; ++element) {
        const std::string name = "element-" + std::to_string(element);
        const std::string picture = storeTabPath + "btn-tab-" + (element ? name : "allitem-element");
        buttons.push_back({element, name, element ? "" : "All", picture + ".png", picture + "-selected.png"});
    }
    add(TabRow::create(buttons, {}, [this](int element) { tabCallBack(element); }),
        {middle().x, panelSize.height - scaled(filterMiddle)}, 1)
        ->select(selectedElement);
}

void BuyProduct::tabCallBack(int element) {
    playSound("click");
    selectedElement = element;
    listItems();
    tableView->showCards(static_cast<int>(items.size()));
    tableView->scrollToStart();
}

// Removes the exclamation mark for new dragons from the HUD's market button.
void BuyProduct::onClose() {
    PLOMScoreBar::setExclamatoryDisabled();
}

bool BuyProduct::isFullShop() const {
    return DragonShop::isFullShop() && TagManager::isStoreOpen();
}

ShopCard* BuyProduct::loadCellContent(const ShopItem& item) {
    ShopCard* card = DragonShop::loadCellContent(item);
    if (DBProductInfo::getProductInfo(item.id).star >= minStarsToGlow) {
        ClipNode* area = ClipNode::create(glowArea);
        Skeleton* sparks = loadSkeletonAnimation(glowFigure, "a", "1");
        sparks->setScale(-1, 1);
        area->add(sparks, {0, glowArea.y});
        card->addChild(area);
    }
    return card;
}

void BuyProduct::offerResources(const ShopItem&) {
    application->offerSourceTag = "BuyProduct";
    if (TagManager::isStoreOpen() && !RewardedVideo::isReady()) return loadStorePanel(Panel::gemStore);
    RewardedVideo::openFreeGems("BuyProductMarket");
}

void BuyProduct::levelAlertClosed() {
    MarketPanel::closeIfOpen();
    loadStorePanel(Panel::battleHub);
}
