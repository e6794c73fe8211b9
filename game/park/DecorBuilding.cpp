#include "game/park/DecorBuilding.h"

#include "game/park/PLOMTiledMap.h"
#include "game/ui/Layout.h"

Sprite* DecorBuilding::addSprite(const std::string& folder) {
    imageName = folder + pictureName();
    Sprite* picture = Sprite::create(imageName);
    const float width =
        PLOMTiledMap::sharedManager()->cellSize().width * static_cast<float>(record().decorInfo.width);
    picture->setScale(deviceScale());
    picture->setAnchor(0.5f, 0);
    picture->setPosition(width / 2, 0);
    setSize({width, shownSize(*picture).height});
    addPicture(picture, 0);
    return picture;
}

Footprint DecorBuilding::savedFootprint() const {
    const PlacedDecor& data = record();
    return {{data.activeDecor.tilex, data.activeDecor.tiley}, data.decorInfo.width, data.decorInfo.height};
}

void DecorBuilding::saveCell(Cell cell) {
    DBActiveDecor& row = record().activeDecor;
    row.tilex = cell.x;
    row.tiley = cell.y;
    row.updateDatabase();
}
