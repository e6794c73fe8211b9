#include "game/ui/Wallet.h"

#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/data/Resources.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/PanelWidgets.h"
#include "game/ui/ResourceChip.h"

namespace {

constexpr Size plateSize{104, 32};
constexpr float iconWidth = 38, textSize = 20, textX = 62, textRoom = 66;
constexpr float checkSeconds = 0.25f;

}  // namespace

bool Wallet::init(int resourceId) {
    if (!Node::init()) return false;
    resource = resourceId;
    setSize(plateSize);
    add(PanelWidgets::createPlate(imagesResourceBarPath + "resource-progress-bar-back-hud.png", plateSize),
        middle());
    Sprite* icon = Sprite::create(ResourceChip::pictureOf(resource));
    icon->setScale(iconWidth / icon->size().width);
    add(icon, {iconWidth / 2 - 6, middle().y});
    amount = add(PanelTexts::createLabel("", textSize), {textX, middle().y});
    PanelTexts::addLabelOutline(amount.get());
    show(0);
    schedule(&Wallet::show, checkSeconds);
    return true;
}

void Wallet::show(float) {
    const int now = Resources::sharedManager()->amountOfResource(resource);
    if (now == shown) return;
    shown = now;
    amount->setText(NumberTexts::getStringFromValue(now));
    amount->shrinkToFit({textRoom, 0});
}
