#include "game/goals/GoalCompleteNotification.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/goals/Goal.h"
#include "game/goals/GoalWidgets.h"

using namespace GoalWidgets;

namespace {

constexpr float bannerScale = 0.85f, besideButton = 52, slideSeconds = 0.5f, shownSeconds = 3,
                goneSeconds = 0.75f;
// From the middle of the banner's left edge.
constexpr PicturePlace plate{{240, 0}}, icon{{62, 1}, 66};
constexpr TextPlace heading{{115, 35}, 26, {345, 0}, HAlign::left},
    goalText{{115, 3}, 22, {345, 0}, HAlign::left}, reward{{115, -30}, 22, {345, 0}};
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
    banner = &DesignCanvas::addTo(*this, rest - Vec2{panelSize.width, 0});
    banner->setScale(scaled(bannerScale));
    banner->picture(goalPath + "bg-goal-notification.png", plate);
    banner->picture(iconOf(goal), icon);
    banner->text("GOAL COMPLETED!", heading)->setTextColor(titleInk);
    banner->text(Goal::getStringForGoal(goal, goal.goalInfo.title), goalText);
    addRewardRow(*banner, shownReward(goal), reward);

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
