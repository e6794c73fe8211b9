#include "game/goals/GoalListButton.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/data/DBProductJoint.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/goals/GoalList.h"
#include "game/ui/NamePlate.h"

namespace {

constexpr int figure = 6769, figureZ = -1, lastLevelWithoutFigureAtStart = 4;
constexpr float figureScale = 0.5f;
constexpr Vec2 figurePlace{118, 12};  // partly hidden behind the button

}  // namespace

bool GoalListButton::init() {
    if (!ImageItem::init(Sprite::create(buttonPath + "btn-goal-scorebar.png"), nullptr, nullptr,
                         [this](MenuItem*) { loadGoalListBtnCallBack(); }))
        return false;
    setName("goals");
    setScale(deviceScale());
    addNamePlate(*this, "GOALS");
    loadQuestAnimation();
    return true;
}

bool GoalListButton::isHit(Vec2 world) const {
    const auto isTapped = [=](const Rect& part) { return part.contains(world); };
    return ImageItem::isHit(world) || (isEnabled() && questFigure->visibleInTree() &&
                                       std::ranges::any_of(questFigure->shownParts(), isTapped));
}

void GoalListButton::loadQuestAnimation() {
    ProductBody* body = ProductBody::create(figure, 1, false, skeletalAnimationOtherPath);
    const float size =
        figureScale * static_cast<float>(DBProductJoint::create(figure, "a").scaleInFights()) / 100;
    body->setScale(-size, size);
    body->startNewAnimation(0);
    questFigure = add(body, figurePlace, figureZ);
    showFigure(PlayerState::currentUser->level > lastLevelWithoutFigureAtStart);
}

void GoalListButton::loadGoalListBtnCallBack() {
    playSound("goal-button-tap.mp3");
    showFigure(false);
    showOnHud(GoalList::create(), PanelZ::reveal);
}
