#include "game/goals/GoalAnimation.h"

#include <algorithm>

#include "game/Panels.h"
#include "game/goals/Goal.h"
#include "game/goals/GoalTargets.h"
#include "game/goals/SpeakerPanel.h"
#include "game/park/Objects.h"
#include "game/park/PLOMMenu.h"
#include "game/park/PLOMScoreBar.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/Layout.h"

namespace {

constexpr float arrowScale = 0.8f;
// Height of the arrow's tip, as a share of the button's height. It is higher on the button bar, because those
// buttons may have a clock at their upper edge.
constexpr float tipHeight = 0.85f, tipHeightOnBar = 1.1f;
constexpr int arrowZ = 100;

Node* barButton(const std::string& action) {
    const PLOMMenu* bar = PLOMMenu::sharedManager();
    for (int i = 0; bar && bar->getButtonAtIndex(i); ++i)
        if (bar->getButtonAtIndex(i)->name() == action) return bar->getButtonAtIndex(i);
    return nullptr;
}

// Returns the button to press in this step. Null when the step has none, or it isn't on the screen.
Node* buttonOfStep(GuidanceStep step, const GoalData& goal) {
    using enum GuidanceStep;
    switch (step) {
        case marketButton:
            return PLOMScoreBar::sharedManager()->buttonOf(PLOMScoreBar::market);
        case battleButton:
            return PLOMScoreBar::sharedManager()->buttonOf(PLOMScoreBar::battle);
        case tournamentButton:
            return PLOMScoreBar::sharedManager()->buttonOf(PLOMScoreBar::tournament);
        case confirmPlace:
        case confirmHabitat:
        case confirmFarm:
            return barButton("set");
        case cancelPlace:
            return barButton("reset");
        case nurserySlot:
            return barButton(GoalTargets::eggButton(goal));
        case dragonSlot:
            return barButton(GoalTargets::dragonButton(goal));
        case newHabitatMenu:
        case treeOrRockMenu:
        case farmMenu:
        case breedLabMenu:
            return PLOMMenu::sharedManager() ? PLOMMenu::sharedManager()->getButtonAtIndex(0) : nullptr;
        default:
            return nullptr;
    }
}

// Like buttonOfStep(), but null if pressing the button costs more than one gem or more than the player has,
// because no arrow should point to it then.
Node* affordableButton(GuidanceStep step, const GoalData& goal) {
    Node* button = buttonOfStep(step, goal);
    const bool isTooExpensive =
        button && button->ancestor<PLOMMenu>() && button->tag() == PLOMMenu::tooExpensive;
    return isTooExpensive ? nullptr : button;
}

}  // namespace

bool GoalAnimation::init() {
    updateUserInfo("GoalAnimation");
    scheduleUpdate();
    offscreenArrow = add(OffscreenArrow::create(), {});
    return Node::init();
}

void GoalAnimation::update(float) {
    const auto isScreen = [](const Node* child) { return dynamic_cast<const StorePanel*>(child) != nullptr; };
    const auto screens = std::ranges::count_if(parent()->children(), isScreen);
    if (std::exchange(openScreens, screens) > screens) Goal::sharedManager()->restartGuidance();
}

void GoalAnimation::removeFromParentAndCleanup(bool cleanup) {
    removeArrow();
    if (speech) speech->removeFromParent();
    Node::removeFromParentAndCleanup(cleanup);
}

void GoalAnimation::setAnimation() {
    Goal* goals = Goal::sharedManager();
    goals->hideQuestAnimation();
    if (speech && !speech->isClosed()) return;
    removeArrow();
    const GoalData::Pointer goal = goals->guidedGoal;
    if (!goal) return;

    const GuidanceStep step = goals->guidanceStep;
    if (step != GuidanceStep::none && startSpeech(*goal)) return;
    Node* button = affordableButton(step, *goal);
    if (button) arrowAnimation(*button);
    pointAt(button ? nullptr : GoalTargets::objectOf(step, *goal), *goal);
}

bool GoalAnimation::startSpeech(const GoalData& goal) {
    const DBGoalInfo& info = goal.goalInfo;
    const bool wasSpoken = Goal::sharedManager()->spokenGoals.contains(info.goal_id);
    if (wasSpoken || info.guidance == 0 || info.speech.empty()) return false;
    speech = SpeakerPanel::create(Goal::getStringForGoal(goal, info.speech));
    speech->setName("speakerPanel");
    showOnHud(speech.get(), 0);  // below all screens until it appears
    return true;
}

void GoalAnimation::pointAt(Objects* object, const GoalData& goal) {
    if (pointedObject && pointedObject != object) pointedObject->removeArrowSprite();
    pointedObject = object;
    offscreenArrow->setTarget(object);
    if (!object) return;
    object->showArrowSprite();
    const int id = goal.goalInfo.goal_id;
    const bool isNewGoal = std::exchange(arrowGoalId, id) != id,
               isNewTask = std::exchange(arrowTask, goal.type()) != goal.type();
    if (isNewGoal || isNewTask) object->setFocus();
}

void GoalAnimation::arrowAnimation(Node& button) {
    const float share = button.ancestor<PLOMMenu>() ? tipHeightOnBar : tipHeight;
    const Vec2 tip{button.middle().x, button.size().height * share};
    arrow = addGuideArrow(button, tip, Pointing::down, scaled(arrowScale) / button.scale(), arrowZ);
}

void GoalAnimation::removeArrow() {
    if (arrow) arrow->removeFromParent();
}
