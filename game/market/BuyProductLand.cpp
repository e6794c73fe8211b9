#include "game/market/BuyProductLand.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/app/GameFiles.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/data/DBProductsLandInfo.h"
#include "game/data/Elements.h"
#include "game/data/Resources.h"
#include "game/market/ObjectPrice.h"
#include "game/park/NewObject.h"
#include "game/store/PackOffer.h"
#include "game/ui/ModernLook.h"

namespace {

// Layout of a card; y from its lower edge.
constexpr float iconY = 242, nameY = 121, nameSize = 24, capacityY = 98, capacitySize = 18;
constexpr float iconScale = 1.2f;
constexpr int fountainOfYouth = 25;

std::string iconOf(int kind) {
    const std::string name = "land_icon" + std::to_string(kind) + ".png";
    const bool usesSecondPictureSet =
        TagManager::getLandSkyType() != 0 && isFileExists(iconProductLand2Path + "land_icon1.png");
    return (usesSecondPictureSet ? iconProductLand2Path : iconProductLandPath) + name;
}

void reportFountain(const ShopItem& item, const char* event) {
    if (item.id == fountainOfYouth) PLOMFirebaseManager::sendAnalyticsEvent(event);
}

}  // namespace

void BuyProductLand::listItems() {
    for (const DBProductsLandInfo& kind : DBProductsLandInfo::allProductsLand())
        if (kind.element >= DBProductsLandInfo::anyElement)
            items.push_back({kind.products_landid, kind.level_id, priceOf(kind)});
    putNewestFirst();
    if (TagManager::getProductLandCalcType() != 1) return;
    const auto firstLocked = std::ranges::partition_point(items, &ShopItem::isUnlocked);
    std::stable_sort(items.begin(), firstLocked, [](const ShopItem& a, const ShopItem& b) {
        if (a.level != b.level) return a.level > b.level;
        return DBProductsLandInfo::create(a.id).buy_coins < DBProductsLandInfo::create(b.id).buy_coins;
    });
}

ShopCard* BuyProductLand::loadCellContent(const ShopItem& item) {
    const DBProductsLandInfo kind = DBProductsLandInfo::create(item.id);
    const std::string background =
        kind.element > 0 ? "background-" + std::to_string(kind.element) + ".png" : "background.png";
    ShopCard* card = ShopCard::create(pictureForDesign(storePath + background, "background.png"));
    card->addPicture(iconOf(item.id), iconY)->setScale(iconScale);
    card->addText(Elements::nameOfElement(kind), nameY, nameSize);
    card->addText(localized("Capacity: %@", kind.capacity), capacityY, capacitySize);
    card->addFlag(kind.element);
    return card;
}

void BuyProductLand::buy(const ShopItem& item) {
    reportFountain(item, "gaeFountainOfYouth_Buy");
    startPlacing(IslandMode::placingHabitat, item);
}

void BuyProductLand::offerResources(const ShopItem& item) {
    reportFountain(item, "gaeFountainOfYouth_Shortage");
    if (!TagManager::isStoreOpen()) return Resources::showShortage(ResourceId::coins);
    openPackOffer("BuyProductLand");
}
