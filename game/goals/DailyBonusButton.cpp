#include "game/goals/DailyBonusButton.h"

#include "engine/action/Action.h"
#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/park/GameHud.h"
#include "game/ui/HudColumns.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr const char* markName = "giftMark";

WeakPtr<ImageItem> button;

void makeButton() {
    button = PanelTexts::createButton(storeDailyBonusPath + "btn-daily-bonus.png");
    button->setName("daily-bonus");
    button->setScale(deviceScale());
    Sprite* mark = Sprite::create(imagesResourceBarPath + "exclamatory.png");
    mark->setName(markName);
    mark->run(forever(sequence(scaleTo(0.3f, 1.2f), scaleTo(0.3f, 1), delay(0.5f), rotateTo(0.3f, -20),
                               rotateTo(0.3f, 20), rotateTo(0.3f, 0))));
    button->add(mark, {mark->middle().x, button->size().height - mark->middle().y}, 1);
    HudColumns::add(HudPlace::dailyBonus, button.get());
}

}  // namespace

void DailyBonusButton::show(bool wobbles, bool marked, std::function<void()> pressed) {
    if (!GameHud::current()) return;
    if (!button) makeButton();
    button->setVisible(true);
    button->setCallback([action = std::move(pressed)](MenuItem*) { action(); });
    button->childByName(markName)->setVisible(marked);
    button->stopAllActions();
    button->setRotation(0);
    if (wobbles)
        button->run(forever(sequence(rotateTo(0.15f, 15), rotateTo(0.3f, -15), rotateTo(0.3f, 15),
                                     rotateTo(0.15f, 0), delay(1.5f))));
}

void DailyBonusButton::hide() {
    if (button) button->setVisible(false);
}
