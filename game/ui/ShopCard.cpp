#include "game/ui/ShopCard.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/data/WithinReach.h"
#include "game/ui/DragonCards.h"
#include "game/ui/ElementFlag.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/PanelWidgets.h"
#include "game/ui/PricePlate.h"

namespace {

constexpr float sideRoom = 40;  // both margins of a text together
constexpr float flagWidth = 44, starWidth = 30, starGap = 2;
constexpr Vec2 flagPlace{44, 42};  // the flag's centre, from the card's upper left corner
constexpr float flagEnd = 61;      // the flag's right end, from the card's left edge; stars don't cover it
constexpr float starDrop = 30, footHeight = 49;
constexpr float starStripHeight = 32, starStripEnds = 26;
constexpr float levelSize = 20;
constexpr Size levelStrip{200, 40};
constexpr Color4B levelColor{255, 190, 180};
constexpr Color3B tooExpensiveTint{150, 142, 160};
constexpr float priceCheckSeconds = 0.25f;
constexpr ConstantText flagName = "elementFlag";

}  // namespace

ShopCard* ShopCard::create(std::string_view background) {
    Sprite* picture = Sprite::create(background);
    ShopCard* card = make<ShopCard>(picture, picture, background, background);
    card->setName("card");
    card->setScale(deviceScale());
    return card;
}

Sprite* ShopCard::addPicture(std::string_view file, float height, Size room) {
    Sprite* picture = Sprite::create(file);
    const Size whole = picture->size();
    if (room.width > 0)
        picture->setScale(std::min({1.f, room.width / whole.width, room.height / whole.height}));
    return add(picture, {0, atHeight(height)});
}

Label* ShopCard::addText(std::string_view text, float height, float textSize, Color4B color) {
    Label* label = addDarkText(text, height, textSize);
    label->setTextColor(color);
    PanelTexts::addLabelOutline(label);
    return label;
}

Label* ShopCard::addDarkText(std::string_view text, float height, float textSize) {
    Label* label = PanelTexts::createLabel(text, textSize);
    label->setTextColor(parchmentInk);
    label->shrinkToFit({size().width - sideRoom, 0});
    return add(label, {0, atHeight(height)});
}

void ShopCard::addFlag(int element) {
    Sprite* flag = makeElementFlag(element, flagWidth);
    flag->setName(flagName);
    add(flag, {flagPlace.x - size().width / 2, size().height / 2 - flagPlace.y});
}

void ShopCard::addStars(int count) {
    Node* stars = DragonCards::loadProductStar(count, starWidth, starGap);
    const float height = size().height - starDrop, width = stars->size().width;
    const float shiftRight = std::max(0.f, flagEnd - (size().width - width) / 2);
    add(PanelWidgets::createPlate(elementPath + "product-star-back.png",
                                  {width + starStripEnds, starStripHeight}),
        {shiftRight, atHeight(height)});
    add(stars, {shiftRight - width / 2, atHeight(height) - starWidth / 2});
}

void ShopCard::addPrice(const ResourceList& price) {
    Sprite* plate = add(makePricePlate(price, textWhenFree), {0, atHeight(footHeight)});
    const auto updateTint = [plate, price](float) {
        plate->setColor(missingResource(price) == 0 ? white : tooExpensiveTint);
    };
    updateTint(0);
    plate->schedule("purse", updateTint, priceCheckSeconds);
}

void ShopCard::lock(int level) {
    greyOut(*this);
    addPicture(challengePath + "challange-lock.png", lockPlace.y, {lockWidth, lockWidth})->setX(lockPlace.x);
    add(PanelWidgets::createPlate(imagesResourceBarPath + "resource-amount-back.png", levelStrip),
        {0, atHeight(footHeight)});
    addText(localized("Level %@ required", level), footHeight, levelSize, levelColor);
}

void ShopCard::greyOut(Node& node) {
    if (node.name() == flagName) return;
    if (auto* sprite = dynamic_cast<Sprite*>(&node)) PanelWidgets::addShader(sprite);
    for (Node* child : node.children()) greyOut(*child);
}
