#include "game/market/DragonShop.h"

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"
#include "game/data/DBUserInfo.h"
#include "game/market/MarketOfferCard.h"
#include "game/market/MarketPanel.h"
#include "game/market/WayToIsland.h"
#include "game/park/PLOMScoreBar.h"
#include "game/ui/ModernLook.h"

namespace {

constexpr int offersFromLevel = 5;
constexpr size_t offerPositions[] = {0, 1, 5, 10, 15, 20, 25};

// Layout of a card; y from its lower edge, x from its centre.
constexpr float pictureY = 245, nameY = 110, nameSize = 26;
constexpr float newTagY = 335, newTagX = 95;

}  // namespace

bool DragonShop::init() {
    selectedElement = std::exchange(GameApplication::sharedApplication()->marketElement, 0);
    return MarketTab::init();
}

bool DragonShop::isFullShop() const {
    return application->currentUser->level >= offersFromLevel;
}

void DragonShop::reorderAllSelectedProduct() {
    items.clear();
    for (const DBProductInfo& kind : DBProductInfo::getElementaLALLProducts(selectedElement, 0))
        if (!kind.isPrize()) items.push_back({kind.productid, kind.level, kind.price});
    putNewestFirst();
}

// Skips offers whose position is beyond the last kind.
void DragonShop::listItems() {
    reorderAllSelectedProduct();
    if (!isFullShop() || !TagManager::isStoreOpen()) return;
    if (inAppUnits.empty()) inAppUnits = MarketOfferCard::loadSelectedInApp();
    for (size_t slot = 0; slot < inAppUnits.size() && slot < std::size(offerPositions); ++slot)
        if (offerPositions[slot] <= items.size())
            items.insert(items.begin() + static_cast<std::ptrdiff_t>(offerPositions[slot]),
                         {.offer = inAppUnits[slot]});
}

void DragonShop::renew() {
    inAppUnits.clear();
    listItems();
    tableView->showCards(static_cast<int>(items.size()));
}

Node* DragonShop::makeCard(int position) {
    InAppUnit* offer = items[position].offer;
    if (!offer) return ShopPanel::makeCard(position);
    return MarketOfferCard::create(*offer, isSmallWindow ? traits.name : "BuyProductMarket");
}

ShopCard* DragonShop::loadCellContent(const ShopItem& item) {
    const DBProductInfo kind = DBProductInfo::getProductInfo(item.id);
    ShopCard* card = ShopCard::create(pictureForDesign(
        storePath + "background-" + std::to_string(kind.element) + ".png", "background-common-cell.png"));
    card->addPicture(skeletalAnimationAnimalFrontFacePath + "pi" + std::to_string(item.id) + "b.png",
                     pictureY);
    card->addText(kind.name, nameY, nameSize);
    card->addStars(kind.star);
    card->addFlag(kind.element);
    if (application->isNewProductUnlocked && kind.level == application->currentUser->level)
        card->addPicture(imagesResourceBarPath + "tag-btn-fight.png", newTagY)->setX(newTagX);
    return card;
}

void DragonShop::buttonClicked(int position) {
    if (!isFullShop()) return ShopPanel::buttonClicked(position);
    ProductPurchasePanel::loadPanel(items[position].id, this);
}

void DragonShop::buy(const ShopItem& item) {
    if (!EggWindow::startPlacingEgg(DBProductInfo::getProductInfo(item.id))) return;
    if (item.level == application->currentUser->level) PLOMScoreBar::setExclamatoryDisabled();
    ProductPurchasePanelDelegateCallBack();
}

void DragonShop::ProductPurchasePanelDelegateCallBack() {
    close();
    MarketPanel::closeIfOpen();
    clearWayToIsland();
}
