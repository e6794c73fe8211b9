#include "game/goals/GoalWidgets.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/app/GameFiles.h"
#include "game/app/LocalizationManager.h"
#include "game/data/Resources.h"
#include "game/data/RewardData.h"
#include "game/goals/GoalData.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/ResourceChip.h"

namespace {

constexpr float halfTurnSeconds = 5;
constexpr float iconShare = 1.5f, iconGap = 0.2f, chipGap = 0.7f;  // shares of the font size

}  // namespace

void GoalWidgets::addDarkStrip(DesignCanvas& canvas, Vec2 at, Size size) {
    Sprite* strip = canvas.picture(storeDailyBonusPath + "line.png", {at});
    strip->setScale(size.width / strip->size().width, size.height / strip->size().height);
}

void GoalWidgets::addTurningLight(DesignCanvas& canvas, std::string_view file, PicturePlace place) {
    canvas.picture(file, place)->run(forever(rotateBy(halfTurnSeconds, 180)));
}

void GoalWidgets::addRewardRow(DesignCanvas& canvas, const ResourceList& reward, const TextPlace& place) {
    DesignCanvas& row = DesignCanvas::within(canvas, place.at);
    const float iconWidth = place.size * iconShare;
    float x = 0;
    for (const auto& [resource, amount] : reward) {
        if (amount <= 0) continue;
        row.picture(ResourceChip::pictureOf(resource), {{x + iconWidth / 2, 0}, iconWidth})
            ->setName("reward-" + std::to_string(resource));
        x += iconWidth + place.size * iconGap;
        x += row.text(NumberTexts::getStringFromValue(amount), {{x, 0}, place.size, {}, HAlign::left})
                 ->size()
                 .width;
        x += place.size * chipGap;
    }
    if (x > place.room.width) row.setScale(place.room.width / x);
}

ResourceList GoalWidgets::shownReward(const GoalData& goal) {
    const RewardData reward = RewardData::create(goal.goalInfo.reward);
    return {{ResourceId::coins, reward.coins},
            {ResourceId::bucks, reward.bucks},
            {ResourceId::foods, reward.foods}};
}

std::string GoalWidgets::iconOf(const GoalData& goal) {
    const std::string own = goalGoalBackgroundPath + "goalbg-" + std::to_string(goal.goalInfo.type) + ".png";
    return isFileExists(own) ? own : goalGoalBackgroundPath + "goalbg-default.png";
}

std::string GoalWidgets::inWords(int resource, int amount) {
    const char* words = resource == ResourceId::coins        ? "%@ Coins"
                        : resource == ResourceId::foods      ? "%@ Food"
                        : resource == ResourceId::experience ? "%@ XP"
                                                             : "%@ Gems";
    return localized(words, amount);
}
