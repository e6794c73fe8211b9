#include "game/goals/DailyBonus.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/goals/DailyCalendar.h"
#include "game/ui/DragonCards.h"

namespace {

constexpr TextPlace dayNumber{{0, 46}, 20, {60, 0}}, amount{{0, -40}, 23, {62, 0}};
constexpr PicturePlace item{{0, 3}, 56}, tick{{0, 3}, 46};
constexpr float starWidth = 13, starGap = 0, pulseSeconds = 0.5f;

}  // namespace

Node* DailyBonus::createItem(const DailyBonusData& reward) {
    DesignCanvas* canvas = make<DesignCanvas>();
    const int kind = std::clamp<int>(reward.type, DailyBonusData::gems, DailyBonusData::firstDragon);
    canvas->picture(storeDailyBonusPath + "daily-bonus-item-" + std::to_string(kind) + ".png", item);
    if (reward.isDragon()) {
        Node* stars = DragonCards::loadProductStar(reward.stars(), starWidth, starGap);
        canvas->add(stars, amount.at - stars->middle());
    } else {
        canvas->text(std::to_string(reward.quantity), amount);
    }
    return canvas;
}

bool DailyBonus::init(int day, const DailyBonusData& reward) {
    if (!DesignCanvas::init()) return false;
    picture(storeDailyBonusPath + "daily-bonus-small-cell.png");
    glow = picture(storeDailyBonusPath + "daily-bonus-glow.png");
    picture(storeDailyBonusPath + "daily-bonus-resource-cell.png", {item.at});
    addChild(createItem(reward));
    text(std::to_string(day), dayNumber);
    collectedCover = &within(*this, {});
    collectedCover->picture(storeDailyBonusPath + "daily-bonus-shadow.png", {item.at});
    collectedCover->picture(storeChooseTeamPath + "my-team-sel-mark.png", tick);
    glow->setVisible(false);
    collectedCover->setVisible(false);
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
    collectedCover->setVisible(true);
}
