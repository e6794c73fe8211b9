#include "game/park/DecorBuilding.h"

#include "engine/action/Action.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/park/PLOMTiledMap.h"
#include "game/park/SteadyNode.h"
#include "game/ui/Buttons.h"
#include "game/ui/Layout.h"

namespace {

constexpr float buttonRise = 16, beatSeconds = 0.25f, beatScale = 1.25f, beatPauseSeconds = 15;
constexpr int buttonZ = 1001;

}  // namespace

Sprite* DecorBuilding::addSprite(const std::string& folder) {
    imageName = folder + pictureName();
    Sprite* picture = Sprite::create(imageName);
    const float width =
        PLOMTiledMap::sharedManager()->cellSize().width * static_cast<float>(record().decorInfo.width);
    picture->setScale(deviceScale());
    picture->setAnchor(0.5f, 0);
    picture->setPosition(width / 2, 0);
    setSize({width, sizeInParent(*picture).height});
    addPicture(picture, 0);
    return picture;
}

Vec2 DecorBuilding::placeOfButton() const {
    return {size().width / 2, size().height + scaled(buttonRise)};
}

Node* DecorBuilding::addRoofButton(std::string name, const std::string& picture, int panel) {
    Node* holder = add(SteadyNode::create(), placeOfButton(), buttonZ);
    ImageItem* button = addButton(*holder, {.name = std::move(name), .picture = imagesActionPath + picture},
                                  [panel] { loadStorePanel(panel); });
    const auto beat = [] {
        return sequence(scaleTo(beatSeconds, scaled(beatScale)), scaleTo(beatSeconds, deviceScale()));
    };
    button->run(forever(sequence(beat(), beat(), delay(beatPauseSeconds))));
    // Hidden while an object is being placed or moved, because it looks like the confirm button.
    const auto hideWhilePlacing = [holder](float) {
        holder->setVisible(GameApplication::sharedApplication()->gameState == IslandMode::normal);
    };
    holder->schedule("placing", hideWhilePlacing);
    return holder;
}

void DecorBuilding::showReady(bool isReady, int panel) {
    if (isReady == showsReady()) return;
    if (const auto button = std::exchange(readyButton, nullptr)) return button->removeFromParent();
    readyButton = addRoofButton("ready", "action-construction-complete.png", panel);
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
