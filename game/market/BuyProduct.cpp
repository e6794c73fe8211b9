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

constexpr int filteredElements = 6;
constexpr float filterDrop = 115, filterBottom = 154;
constexpr int glowingStars = 4, glow = 7635;
constexpr Rect glowArea{-132, -66, 264, 254};  // only the picture, without the name below it

}  // namespace

void BuyProduct::loadList() {
    loadListBelow(filterBottom);
    loadAllTab();
}

void BuyProduct::loadAllTab() {
    std::vector<TabRow::Tab> buttons;
    for (int element = 0; element <= filteredElements; ++element) {
        const std::string name = "element-" + std::to_string(element);
        const std::string picture = storeTabPath + "btn-tab-" + (element ? name : "allitem-element");
        buttons.push_back({element, name, element ? "" : "All", picture + ".png", picture + "-selected.png"});
    }
    add(TabRow::create(buttons, {}, [this](int element) { tabCallBack(element); }),
        {middle().x, panelSize.height - scaled(filterDrop)}, 1)
        ->select(selectedElement);
}

void BuyProduct::tabCallBack(int element) {
    playSound("click");
    selectedElement = element;
    listItems();
    tableView->showCards(static_cast<int>(items.size()));
    tableView->showStart();
}

// Removes the exclamation mark for new dragons from the HUD's market button.
void BuyProduct::onClose() {
    PLOMScoreBar::setExclamatoryDisabled();
}

bool BuyProduct::showsOffers() const {
    return DragonShop::showsOffers() && TagManager::isStoreOpen();
}

ShopCard* BuyProduct::loadCellContent(const ShopItem& item) {
    ShopCard* card = DragonShop::loadCellContent(item);
    if (DBProductInfo::getProductInfo(item.id).star >= glowingStars) {
        ClipNode* area = ClipNode::create(glowArea);
        Skeleton* sparks = loadSkeletonAnimation(glow, "a", "1");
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
