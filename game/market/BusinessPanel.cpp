#include "game/market/BusinessPanel.h"

#include "game/app/Constants.h"
#include "game/app/IslandMode.h"
#include "game/data/DBFarmInfo.h"
#include "game/data/Resources.h"
#include "game/market/ObjectPrice.h"
#include "game/ui/ModernLook.h"

namespace {

constexpr float pictureHeight = 250, nameHeight = 110, nameSize = 26;
constexpr Size pictureRoom{235, 215};

}  // namespace

void BusinessPanel::listItems() {
    for (const DBFarmInfo& kind : DBFarmInfo::getAllFarmInfo(DBFarmInfo::farm))
        items.push_back({kind.farm_id, kind.level, priceOf(kind)});
}

ShopCard* BusinessPanel::loadCellContent(const ShopItem& item) {
    ShopCard* card = ShopCard::create(lookPicture(storePath + "background.png", "background.png"));
    card->addPicture(farmPath + std::to_string(item.id) + "a-static.png", pictureHeight, pictureRoom);
    card->addText(DBFarmInfo::create(item.id).name, nameHeight, nameSize);
    return card;
}

void BusinessPanel::buy(const ShopItem& item) {
    startPlacing(IslandMode::placingBuilding, item);
}

bool BusinessPanel::checkPrice(const ShopItem& item) {
    return Resources::sharedManager()->checkResourceAvailable(item.price, true);  // true: with an alert
}
