#include "game/goals/GoalCompleteNotification.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/goals/Goal.h"
#include "game/goals/GoalWidgets.h"

using namespace GoalWidgets;

namespace {

constexpr float bannerScale = 0.85f, besideButton = 52, slideSeconds = 0.5f, shownSeconds = 3,
                goneSeconds = 0.75f;
constexpr Vec2 iconPlace{62, 66}, titlePlace{115, 100}, textPlace{115, 68}, rewardPlace{115, 35};
constexpr float iconScale = 0.55f, titleSize = 26, textSize = 22, textRoom = 345;
constexpr Color4B titleInk{255, 220, 90};

}  // namespace

bool GoalCompleteNotification::init(GoalData::Pointer goal) {
    if (!StorePanel::init()) return false;
    // A goal button that has just appeared has its place by the next frame.
    run(sequence(delay(0.05f), call([this, goal] { loadNotification(*goal); })));
    return true;
}

void GoalCompleteNotification::loadNotification(const GoalData& goal) {
    if (banner) banner->removeFromParent();
    Goal::sharedManager()->hideQuestAnimation();
    const Vec2 rest = toNode(Goal::sharedManager()->getGoalListPosition()) + scaled(besideButton, 0);
    banner = addPicture(*this, goalPath + "bg-goal-notification.png", rest - Vec2{panelSize.width, 0},
                        scaled(bannerScale));
    banner->setAnchor(0, 0.5f);
    addPicture(*banner, iconOf(goal), iconPlace, iconScale);
    addLeftText(*banner, "GOAL COMPLETED!", titleSize, titlePlace, textRoom)->setTextColor(titleInk);
    addLeftText(*banner, Goal::getStringForGoal(goal, goal.goalInfo.title), textSize, textPlace, textRoom);
    addRewardRow(*banner, shownReward(goal), textSize, rewardPlace, textRoom);
    banner->run(easeCubicOut(moveTo(slideSeconds, rest)));
    run(sequence(delay(slideSeconds + shownSeconds), call([this] { removeAnimation(); })));
}

void GoalCompleteNotification::loadNewNotification(GoalData::Pointer goal) {
    stopAllActions();
    if (banner) {
        banner->stopAllActions();
        banner->run(moveBy(slideSeconds, {-panelSize.width, 0}));
    }
    run(sequence(delay(slideSeconds), call([this, goal] { loadNotification(*goal); })));
}

void GoalCompleteNotification::removeAnimation() {
    banner->run(moveBy(slideSeconds, {-panelSize.width, 0}));
    run(sequence(delay(slideSeconds + goneSeconds), call([] { Goal::sharedManager()->showQuestAnimation(); }),
                 removeSelf()));
}
