#include "game/market/BusinessPanel.h"

#include "game/app/Constants.h"
#include "game/app/IslandMode.h"
#include "game/data/DBFarmInfo.h"
#include "game/data/Resources.h"
#include "game/market/ObjectPrice.h"
#include "game/ui/ModernLook.h"

namespace {

// Layout of a card; y from its lower edge.
constexpr float pictureY = 250, nameY = 110, nameSize = 26;
constexpr Size maxPictureSize{235, 215};

}  // namespace

void BusinessPanel::listItems() {
    for (const DBFarmInfo& kind : DBFarmInfo::getAllFarmInfo(DBFarmInfo::farm))
        items.push_back({kind.farm_id, kind.level, priceOf(kind)});
}

ShopCard* BusinessPanel::loadCellContent(const ShopItem& item) {
    ShopCard* card = ShopCard::create(pictureForDesign(storePath + "background.png", "background.png"));
    card->addPicture(farmPath + std::to_string(item.id) + "a-static.png", pictureY, maxPictureSize);
    card->addText(DBFarmInfo::create(item.id).name, nameY, nameSize);
    return card;
}

void BusinessPanel::buy(const ShopItem& item) {
    startPlacing(IslandMode::placingBuilding, item);
}

bool BusinessPanel::checkPrice(const ShopItem& item) {
    return Resources::sharedManager()->checkResourceAvailable(item.price, true);  // true: with an alert
}
