#include "game/goals/GoalCompleteNotification.h"

#include "engine/action/Action.h"
#include "engine/input/TouchDispatcher.h"
#include "game/app/Constants.h"
#include "game/goals/DailyTaskToast.h"
#include "game/goals/Goal.h"
#include "game/goals/GoalWidgets.h"

using namespace GoalWidgets;

namespace {

constexpr float bannerScale = 0.85f, distanceFromButton = 52, testedPointX = 100, slideSeconds = 0.5f,
                shownSeconds = 3, pauseSeconds = 0.75f;
constexpr std::size_t maxWaiting = 4;  // at a start, an older save may complete many goals at once
// Relative to the middle of the banner's left edge.
constexpr PicturePlace plate{{240, 0}}, icon{{62, 1}, 66};
constexpr TextPlace heading{{115, 35}, 26, {345, 0}, HAlign::left},
    goalText{{115, 3}, 22, {345, 0}, HAlign::left}, reward{{115, -30}, 22, {345, 0}};
constexpr Color4B titleInk{255, 220, 90};

}  // namespace

bool GoalCompleteNotification::init(GoalData::Pointer goal) {
    if (!StorePanel::init()) return false;
    loadNewNotification(std::move(goal));
    scheduleUpdate();
    return true;
}

void GoalCompleteNotification::loadNewNotification(GoalData::Pointer goal) {
    if (waiting.size() < maxWaiting) waiting.push_back(std::move(goal));
}

Vec2 GoalCompleteNotification::restingPlace() const {
    return toNode(Goal::sharedManager()->getGoalListPosition()) + scaled(distanceFromButton, 0);
}

void GoalCompleteNotification::update(float) {
    if (banner || waiting.empty()) return;
    const Node* target = TouchDispatcher::touchTargetAt(toWorld(restingPlace() + scaled(testedPointX, 0)));
    const bool isCovered =
        target && (dynamic_cast<const StorePanel*>(target) || target->ancestor<StorePanel>());
    if (isCovered || parent()->childByName(dailyTaskToastName)) return;
    const GoalData::Pointer goal = waiting.front();
    waiting.pop_front();
    loadNotification(*goal);
}

void GoalCompleteNotification::loadNotification(const GoalData& goal) {
    Goal::sharedManager()->hideQuestAnimation();
    const Vec2 rest = restingPlace();
    banner = &DesignCanvas::addTo(*this, rest - Vec2{panelSize.width, 0});
    banner->setScale(scaled(bannerScale));
    banner->picture(goalPath + "bg-goal-notification.png", plate);
    banner->picture(iconOf(goal), icon);
    banner->text("GOAL COMPLETED!", heading)->setTextColor(titleInk);
    banner->text(Goal::getStringForGoal(goal, goal.goalInfo.title), goalText);
    addRewardRow(*banner, shownReward(goal), reward);
    banner->run(sequence(easeCubicOut(moveTo(slideSeconds, rest)), delay(shownSeconds),
                         call([this] { removeAnimation(); })));
}

void GoalCompleteNotification::removeAnimation() {
    banner->run(sequence(moveBy(slideSeconds, {-panelSize.width, 0}), removeSelf()));
    if (!waiting.empty()) return;
    run(sequence(delay(slideSeconds + pauseSeconds), call([this] {
                     if (!waiting.empty()) return;
                     Goal::sharedManager()->showQuestAnimation();
                     close();
                 })));
}
