#include "game/ui/PricePlate.h"

#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/data/Resources.h"
#include "game/data/RewardData.h"
#include "game/ui/ModernLook.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/ResourceChip.h"

namespace {

constexpr float textSize = 30, iconSize = 42, gap = 6, rise = 2;
constexpr Color4B gemLine{30, 84, 15}, coinLine{116, 58, 9};  // of the plates' outlines

}  // namespace

Sprite* makePricePlate(std::string_view price, std::string_view whenFree) {
    const auto prices = RewardData::resourceReward(price);
    const auto [resource, amount] = prices.empty() ? std::pair{0, 0} : prices.front();
    const bool isGems = resource == ResourceId::bucks;
    Sprite* plate = Sprite::create(
        lookPicture(storeButtonPath + (isGems ? "buy-bg.png" : "buy-bg-coin.png"), "buy-bg.png"));

    plate->setPassesLooks(true);
    Label* label =
        PanelTexts::createLabel(amount > 0 ? NumberTexts::getStringFromValue(amount) : whenFree, textSize);
    PanelTexts::addLabelOutline(label, isGems ? gemLine : coinLine);
    const Vec2 middle = plate->middle() + Vec2{0, rise};
    if (amount <= 0) {
        plate->add(label, middle);
        return plate;
    }
    Sprite* icon = Sprite::create(ResourceChip::pictureOf(resource));
    icon->setScale(iconSize / icon->size().width);
    const float half = (iconSize + gap + label->size().width) / 2;
    plate->add(icon, middle + Vec2{iconSize / 2 - half, 0});
    plate->add(label, middle + Vec2{half - label->size().width / 2, 0});
    return plate;
}
