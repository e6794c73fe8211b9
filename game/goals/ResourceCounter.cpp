#include "game/goals/ResourceCounter.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/data/Resources.h"
#include "game/goals/GoalWidgets.h"
#include "game/ui/StorePanel.h"

namespace {

constexpr Size trough{150, 36};
constexpr float iconX = -64, iconScale = 0.85f, textX = 14, textSize = 22, textRoom = 100;

}  // namespace

bool ResourceCounter::init(int resourceId) {
    if (!Node::init()) return false;
    resource = resourceId;
    addChild(PanelWidgets::createPlate(imagesResourceBarPath + "resource-progress-bar-back-hud.png", trough));
    icon = GoalWidgets::addPicture(*this, ResourceChip::pictureOf(resource), {iconX, 0}, iconScale);
    amount = GoalWidgets::addText(*this, "", textSize, {textX, 0}, textRoom);
    count.set(Resources::sharedManager()->amountOfResource(resource));
    return true;
}

void ResourceCounter::show(int shown) {
    amount->setText(NumberTexts::getStringFromValue(shown));
}

void ResourceCounter::countAfter(float seconds) {
    if (count.shown() != Resources::sharedManager()->amountOfResource(resource))
        run(sequence(delay(seconds), call([this] { arrive(); })));
}

void ResourceCounter::arrive() {
    playSound("coinAd.mp3");
    icon->stopAllActions();
    icon->run(sequence(scaleTo(0.07f, 1.15f * iconScale), scaleTo(0.1f, 0.85f * iconScale),
                       scaleTo(0.1f, 1.15f * iconScale), scaleTo(0.125f, iconScale)));
    count.runTo(Resources::sharedManager()->amountOfResource(resource));
}
