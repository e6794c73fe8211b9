#include "game/goals/GoalWidgets.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/app/GameFiles.h"
#include "game/app/LocalizationManager.h"
#include "game/data/Resources.h"
#include "game/data/RewardData.h"
#include "game/goals/GoalData.h"
#include "game/ui/Layout.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/PointingHand.h"
#include "game/ui/ResourceChip.h"
#include "game/ui/Sheet.h"

namespace {

constexpr Size design{640, 960};
constexpr float halfTurnSeconds = 5;
constexpr float iconShare = 1.5f, iconGap = 0.2f, chipGap = 0.7f;  // of the size of the letters

}  // namespace

Node* GoalWidgets::addStage(Node& panel, int z) {
    return addSheet(panel, design, panel.size(), z)->add(Node::create(), design.middle());
}

Label* GoalWidgets::addText(Node& parent, std::string_view text, float size, Vec2 at, float room) {
    Label* label = PanelTexts::createLabel(text, size);
    PanelTexts::addLabelOutline(label);
    label->shrinkToFit({room, 0});
    return parent.add(label, at, 1);
}

Label* GoalWidgets::addLeftText(Node& parent, std::string_view text, float size, Vec2 at, float room) {
    Label* label = addText(parent, text, size, at, room);
    label->setAnchor(0, 0.5f);
    return label;
}

Sprite* GoalWidgets::addPicture(Node& parent, std::string_view file, Vec2 at, float scale) {
    Sprite* picture = parent.add(Sprite::create(file), at);
    picture->setScale(scale);
    return picture;
}

Sprite* GoalWidgets::addTurningLight(Node& parent, std::string_view file, Vec2 at) {
    Sprite* light = addPicture(parent, file, at);
    light->run(forever(rotateBy(halfTurnSeconds, 180)));
    return light;
}

Node* GoalWidgets::addRewardRow(Node& parent, std::string_view list, float size, Vec2 at, float room) {
    Node* row = parent.add(Node::create(), at, 1);
    const float iconWidth = size * iconShare;
    float x = 0;
    for (const auto& [resource, amount] : RewardData::resourceReward(list)) {
        if (amount <= 0) continue;
        Sprite* icon = addPicture(*row, ResourceChip::pictureOf(resource), {x + iconWidth / 2, 0});
        icon->setName("reward-" + std::to_string(resource));
        fitWidth(*icon, iconWidth);
        x += iconWidth + size * iconGap;
        x += addLeftText(*row, NumberTexts::getStringFromValue(amount), size, {x, 0}, 0)->size().width;
        x += size * chipGap;
    }
    if (x > room) row->setScale(room / x);
    return row;
}

std::string GoalWidgets::shownReward(const GoalData& goal) {
    const RewardData reward = RewardData::create(goal.goalInfo.reward);
    return "1," + std::to_string(reward.coins) + ";3," + std::to_string(reward.bucks) + ";2," +
           std::to_string(reward.foods);
}

std::string GoalWidgets::iconOf(const GoalData& goal) {
    const std::string own = goalGoalBackgroundPath + "goalbg-" + std::to_string(goal.goalInfo.type) + ".png";
    return isFileExists(own) ? own : goalGoalBackgroundPath + "goalbg-default.png";
}

std::string GoalWidgets::nameOfResource(int resource) {
    if (resource == ResourceId::bucks) return localized("Gems");
    if (resource == ResourceId::experience) return localized("XP");
    return localized(Resources::sharedManager()->getResourceInfo(resource).display_name);
}

void GoalWidgets::addTutorialHand(Node& button) {
    addPointingHand(button, {button.size().width, button.middle().y});
}
