#include "game/ui/PricePlate.h"

#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/data/Resources.h"
#include "game/ui/ModernLook.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/ResourceChip.h"

namespace {

constexpr float iconShare = 1.4f;  // icon size relative to the text size
constexpr float iconGap = 6, rowRise = 2;
constexpr float roomShare = 0.86f;                                  // share of the plate's width
constexpr Color4B gemOutline{30, 84, 15}, coinOutline{116, 58, 9};  // outline colours of the plates
constexpr const char* priceName = "price";

std::pair<int, int> firstOf(const ResourceList& price) {
    return price.empty() ? std::pair{0, 0} : price.front();
}

}  // namespace

std::string pricePlatePicture(const ResourceList& price) {
    const bool isGems = firstOf(price).first == ResourceId::bucks;
    return pictureForDesign(storeButtonPath + (isGems ? "buy-bg.png" : "buy-bg-coin.png"), "buy-bg.png");
}

Sprite* makePricePlate(const ResourceList& price, std::string_view textWhenFree) {
    Sprite* plate = Sprite::create(pricePlatePicture(price));
    plate->setTintsChildren(true);
    writePrice(*plate, price, textWhenFree);
    return plate;
}

void writePrice(Node& plate, const ResourceList& price, std::string_view textWhenFree, float textSize) {
    const auto [resource, amount] = firstOf(price);
    if (Node* old = plate.childByName(priceName)) old->removeFromParent();
    Node* row = plate.add(Node::create(), plate.middle() + Vec2{0, rowRise}, 1);
    row->setName(priceName);
    row->setTintsChildren(true);

    Label* label = PanelTexts::createLabel(
        amount > 0 ? NumberTexts::getStringFromValue(amount) : textWhenFree, textSize);
    PanelTexts::addLabelOutline(label, resource == ResourceId::bucks ? gemOutline : coinOutline);
    label->setName("lblPrice");
    const float iconSize = iconShare * textSize;
    const float width = label->size().width + (amount > 0 ? iconSize + iconGap : 0);
    row->add(label, {(width - label->size().width) / 2, 0});
    if (amount > 0) {
        Sprite* icon = Sprite::create(ResourceChip::pictureOf(resource));
        icon->setScale(iconSize / icon->size().width);
        row->add(icon, {(iconSize - width) / 2, 0});
    }
    if (const float room = roomShare * plate.size().width; width > room) row->setScale(room / width);
}
