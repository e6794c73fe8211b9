#include "game/goals/DailyBonus.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/goals/DailyCalendar.h"
#include "game/goals/GoalWidgets.h"
#include "game/ui/DragonCards.h"

using namespace GoalWidgets;

namespace {

constexpr float dayY = 37, dayNumberSize = 14, amountY = -34, amountSize = 18, room = 54, starWidth = 10,
                pulseSeconds = 0.5f;
constexpr float itemScale = 0.9f, tickWidth = 34;

}  // namespace

Node* DailyBonus::createItem(const DailyBonusData& reward) {
    Node* item = Node::create();
    const int kind = std::clamp<int>(reward.type, DailyBonusData::gems, DailyBonusData::firstDragon);
    addPicture(*item, storeDailyBonusPath + "daily-bonus-item-" + std::to_string(kind) + ".png", {},
               itemScale);
    if (reward.isDragon()) {
        Node* stars = DragonCards::loadProductStar(reward.stars(), starWidth, 1);
        item->add(stars, Vec2{0, amountY} - stars->middle());
    } else {
        addText(*item, std::to_string(reward.quantity), amountSize, {0, amountY}, room);
    }
    return item;
}

bool DailyBonus::init(int day, const DailyBonusData& reward) {
    if (!Node::init()) return false;
    addPicture(*this, storeDailyBonusPath + "daily-bonus-small-cell.png", {});
    glow = addPicture(*this, storeDailyBonusPath + "daily-bonus-glow.png", {});
    addPicture(*this, storeDailyBonusPath + "daily-bonus-resource-cell.png", {});
    addText(*this, std::to_string(day), dayNumberSize, {0, dayY}, room);
    addChild(createItem(reward));
    shadow = addPicture(*this, storeDailyBonusPath + "daily-bonus-shadow.png", {});
    Sprite* tick = addPicture(*shadow, storeChooseTeamPath + "my-team-sel-mark.png", shadow->middle());
    tick->setScale(tickWidth / tick->size().width);
    glow->setVisible(false);
    shadow->setVisible(false);
    return true;
}

void DailyBonus::makeItAvailable() {
    if (glow->visible()) return;
    glow->setVisible(true);
    glow->run(forever(sequence(fadeOut(pulseSeconds), fadeIn(pulseSeconds))));
}

void DailyBonus::markItAsCollected() {
    glow->stopAllActions();
    glow->setVisible(false);
    shadow->setVisible(true);
}
