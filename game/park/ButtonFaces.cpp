#include "game/park/ButtonFaces.h"

#include <algorithm>

#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/app/GameFiles.h"
#include "game/park/PLOMMenu.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"

namespace {

// Relative to the lower left corner of the 110 x 110 button, whose lower part is the caption.
constexpr Vec2 plateCentre{55, 67}, upperTextPlace{55, 108}, resourcePlace{55, 82}, amountPlace{55, 50};
constexpr float resourceSize = 38, amountSize = 22, upperTextSize = 22, outline = 2.5f;
constexpr Color4B outlineColor{58, 26, 16};

Node* buttonAt(int index) {
    PLOMMenu* menu = PLOMMenu::sharedManager();
    return menu ? menu->getButtonAtIndex(index) : nullptr;
}

Label* addText(int buttonIndex, std::string_view text, float size, Vec2 place) {
    Node* button = buttonAt(buttonIndex);
    if (!button) return nullptr;
    Label* label = PanelTexts::createLabel(text, size);
    label->setOutline(outlineColor, outline);
    label->setPosition(place);
    button->addChild(label, 1);
    return label;
}

}  // namespace

Sprite* ButtonFaces::loadPLOMMenuCenterImage(int buttonIndex, std::string_view picture, float size) {
    Sprite* sprite = Sprite::create(picture);
    if (size > 0) sprite->setScale(size / std::max(sprite->size().width, sprite->size().height));
    sprite->setPosition(plateCentre);
    if (Node* button = buttonAt(buttonIndex)) button->addChild(sprite);
    return sprite;
}

Label* ButtonFaces::loadPLOMMenuUpperText(int buttonIndex, std::string_view text) {
    return addText(buttonIndex, text, upperTextSize, upperTextPlace);
}

Label* ButtonFaces::loadPLOMMenuCenterImageText(int buttonIndex, std::string_view picture,
                                                std::string_view text) {
    const std::string existingPicture =
        isImageExistInProject(picture) ? std::string(picture) : imagesResourceBarPath + "coins.png";
    loadPLOMMenuCenterImage(buttonIndex, existingPicture, resourceSize)->setPosition(resourcePlace);
    Label* label = addText(buttonIndex, text, amountSize, amountPlace);
    if (label) label->setName("lblButtonText");
    return label;
}
