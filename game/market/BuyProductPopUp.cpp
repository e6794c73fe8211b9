#include "game/market/BuyProductPopUp.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"
#include "game/data/DBMyProduct.h"
#include "game/park/GameNode.h"
#include "game/store/InAppUnit.h"
#include "game/store/PackOffer.h"
#include "game/ui/DragonWatch.h"

namespace {

constexpr size_t minKinds = 25;  // a shorter list also gets the other kinds that the player doesn't own
constexpr uint8_t dimOpacity = 204;
// The list's upper and lower edge, relative to the window's centre, and its width.
constexpr float listTop = 338, listBottom = -370, listWidth = 520;
constexpr CardList::Grid grid{
    .rowHeight = 352, .columnDistance = 310, .enlargesCards = true};  // cards shrink to fit the list's width

bool isOwned(int kind) {
    return DBMyProduct::totalProductNumber(kind) > 0;
}

bool isMissing(const ShopItem& item) {
    return item.isUnlocked() && !isOwned(item.id);
}

}  // namespace

bool BuyProductPopUp::isAnyKindMissing() {
    return std::ranges::any_of(DBProductInfo::getAllProductInfo(), [](const DBProductInfo& kind) {
        return !kind.isPrize() && isMissing({kind.productid, kind.level, kind.price});
    });
}

bool BuyProductPopUp::init() {
    isSmallWindow = true;
    if (!DragonShop::init()) return false;
    setTouchEnable();
    DragonWatch::addTo(*this, [this] { renew(); });
    if (application->gameNode) application->gameNode->objectIsCulling(true);
    return true;
}

void BuyProductPopUp::loadList() {
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    windowScale = popUpScale();
    loadSmallBackground(storePath + "bg-buyProduct-iap.png");
    loadBarTitle("New Dragons");
    loadCrossButton();
    crossButton->add(Sprite::create(storePath + "cross-box.png"), crossButton->middle(), -1);
    loadTableView(middle().y + listBottom * windowScale, middle().y + listTop * windowScale, grid,
                  listWidth * windowScale);
}

void BuyProductPopUp::reorderAllSelectedProduct() {
    DragonShop::reorderAllSelectedProduct();
    if (std::ranges::any_of(items, isMissing))
        std::erase_if(items, [](const ShopItem& item) { return isOwned(item.id); });
    for (const DBProductInfo& kind : DBProductInfo::getAllProductInfo()) {
        if (items.size() >= minKinds) break;
        if (!kind.isPrize() && !isOwned(kind.productid) &&
            std::ranges::find(items, kind.productid, &ShopItem::id) == items.end())
            items.push_back({kind.productid, kind.level, kind.price});
    }
}

void BuyProductPopUp::offerResources(const ShopItem&) {
    openPackOffer(traits.name);
}

void BuyProductPopUp::crossCallBack(MenuItem*) {
    if (TagManager::getPopUpType() == 0 && InAppUnit::isFirstTimePurchase())
        loadStorePanel(Panel::firstPurchase);
    close();
}

void BuyProductPopUp::onClose() {
    if (application->gameNode) application->gameNode->objectIsCulling(false);
}
