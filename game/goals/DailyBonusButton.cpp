#include "game/goals/DailyBonusButton.h"

#include "engine/action/Action.h"
#include "engine/scene/Sprite.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/ui/AlertMark.h"
#include "game/ui/HudColumns.h"
#include "game/ui/Layout.h"
#include "game/ui/NamePlate.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr const char *giftName = "gift", *markName = "giftMark";
constexpr float buttonScale = 0.8f, giftWidth = 80, giftRise = 8;
constexpr float swingSeconds = 0.3f, tilt = 15, pauseSeconds = 1.5f;

WeakPtr<ImageItem> button;

void makeButton() {
    button = PanelTexts::createButton(imagesButtonPath + "pack-chest-offer.png");
    button->setName("daily-bonus");
    button->setScale(scaled(buttonScale));
    Sprite* gift = Sprite::create(storeDailyBonusPath + "btn-daily-bonus.png");
    fitWidth(*gift, giftWidth);
    button->add(gift, button->middle() + Vec2{0, giftRise}, 1)->setName(giftName);
    addNamePlate(*button, "GIFTS");
    addAlertMark(*button, markName);
    HudColumns::add(HudPlace::dailyBonus, button.get());
}

}  // namespace

void DailyBonusButton::show(bool wobbles, bool marked, std::function<void()> pressed) {
    if (!hudNode()) return;
    if (!button) makeButton();
    button->setVisible(true);
    button->setCallback([action = std::move(pressed)](MenuItem*) { action(); });
    button->childByName(markName)->setVisible(marked);
    Node* gift = button->childByName(giftName);
    if (wobbles == (gift->runningActions() > 0)) return;
    gift->stopAllActions();
    gift->setRotation(0);
    if (wobbles)
        gift->run(forever(sequence(rotateTo(swingSeconds / 2, tilt), rotateTo(swingSeconds, -tilt),
                                   rotateTo(swingSeconds, tilt), rotateTo(swingSeconds / 2, 0),
                                   delay(pauseSeconds))));
}

void DailyBonusButton::hideBonusMenu() {
    if (button) button->setVisible(false);
}

void DailyBonusButton::removeHudButton() {
    if (button) button->parent()->removeFromParent();
    button = nullptr;
}
