#include "game/goals/Goal.h"

#include <algorithm>

#include "engine/core/EngineThread.h"
#include "game/Panels.h"
#include "game/app/GameApplication.h"
#include "game/data/DBMyProduct.h"
#include "game/data/DBUserInfo.h"
#include "game/data/Trade.h"
#include "game/goals/GoalAnimation.h"
#include "game/goals/GoalListButton.h"
#include "game/goals/GoalRules.h"
#include "game/goals/GoalTargets.h"
#include "game/park/PLOMScoreBar.h"
#include "game/park/PlacedNode.h"
#include "game/ui/HudColumns.h"

namespace {

constexpr int lastGuidedLevel = 60, firstLevelWithFigure = 3, guidanceZ = 1;

int playerLevel() {
    return PlayerState::currentUser ? PlayerState::currentUser->level : 0;
}

// The next task on the way to a goal, with the goal's id and speech.
GoalData::Pointer nextTaskOf(const GoalData::Pointer& goal) {
    const GoalData::Pointer task = GoalTargets::firstTaskOf(goal);
    if (!task || task == goal) return goal;
    task->goalInfo.goal_id = goal->goalInfo.goal_id;
    task->goalInfo.speech = Goal::getStringForGoal(*goal, goal->goalInfo.speech);
    return task;
}

// Whether an event with this key counts for the goal.
bool matches(const GoalData& goal, const std::string& key) {
    using enum GoalRules::Counts;
    switch (GoalRules::of(goal.type()).counts) {
        case never:
            return false;
        case sameKey:
            return goal.key() == key;
        case samePair: {
            const size_t comma = key.find(',');
            return comma != std::string::npos &&
                   (goal.key() == key || goal.key() == key.substr(comma + 1) + "," + key.substr(0, comma));
        }
        case atItsLevel:
            return goal.goalInfo.goal_level <= playerLevel();
        case enoughDragons:
            return goal.key().find(',') != std::string::npos &&
                   DBMyProduct::totalProductNumberForLevel(goal.keyNumber(1)) >= goal.keyNumber(0);
    }
    return false;
}

}  // namespace

Goal* Goal::sharedManager() {
    static Goal manager;
    if (manager.timesOpened != Databases::save.timesOpened()) {
        manager = {};
        manager.timesOpened = Databases::save.timesOpened();
    }
    return &manager;
}

// --- progress ---

void Goal::checkGoalCompletion(GoalType type, const std::string& key, int amount, bool announce) {
    if (amount < 1) return;
    Goal* goals = sharedManager();
    // An egg that has hatched while the game was closed is reported before the island is complete.
    if (goals->allGoals.empty()) goals->findAllGoal();
    goals->advance(type, key, amount, announce);
    if (goals->guidedGoal) Trade::afterCommit([type, key] { sharedManager()->continueGuidance(type, key); });
}

void Goal::advance(GoalType type, const std::string& key, int amount, bool announce) {
    // One idle reward completes all goals that ask for it.
    const bool completesAll = type == GoalType::claimIdleReward;
    for (const GoalData::Pointer& goal : GoalData::List(openGoals)) {
        if (goal->type() != type || !matches(*goal, key)) continue;
        goal->myGoal = DBMyGoal::of(goal->goalInfo.goal_id);
        const int missing = goal->goalInfo.steps - goal->myGoal.goal_current_step;
        if (missing <= 0) continue;
        goal->myGoal.goal_current_step += completesAll ? missing : std::min(amount, missing);
        goal->updateGoal_Status(announce);
        if (!completesAll) return;
    }
}

void Goal::loadAllGoals() {
    if (allGoals.empty()) {
        for (const DBGoalInfo& row : DBGoalInfo::getAllGoalInfo())
            allGoals.push_back(GoalData::create(row.goal_id));
    } else {
        for (const GoalData::Pointer& goal : allGoals) goal->myGoal = DBMyGoal::of(goal->goalInfo.goal_id);
    }
}

void Goal::loadAllGoalsFromThread() {
    sharedManager()->loadAllGoals();
    engine::runOnEngineThread([] { sharedManager()->findAllGoal(); });
}

void Goal::findAllGoal() {
    openGoals.clear();
    reachedGoals.clear();
    const GoalData::Pointer chosenGoal = guidesTutorialGoal() ? nullptr : finalGoal;
    guidedCandidates.clear();
    removeGoalAssistence(true);
    loadAllGoals();
    for (const GoalData::Pointer& goal : allGoals) {
        const int status = goal->myGoal.goal_status;
        if (status == DBMyGoal::paid) continue;
        (status == DBMyGoal::open ? openGoals : reachedGoals).push_back(goal);
        if (status == DBMyGoal::open && willGoalTutorialShow() && goal->goalInfo.guidance == 1 &&
            goal->goalInfo.goal_level <= playerLevel())
            guidedCandidates.push_back(goal);
    }
    if (!IslandRecords::islandSceneReady || !hudNode()) return;
    // If the player can't afford any tutorial goal, the goal list is shown, with ways to earn resources.
    if (!tutorialGoal()) guidedCandidates.clear();
    // Continues the guidance to the goal that the player chose, after another one was completed.
    if (chosenGoal && chosenGoal->myGoal.goal_status == DBMyGoal::open)
        loadGoalAssistence(chosenGoal);
    else if (!guidedCandidates.empty())
        loadGoalAssistence(tutorialGoal());
    loadGoalListBtn();
    PLOMScoreBar::sharedManager()->showStaticCenterMenu();
}

void Goal::completeGoalsAlreadyDone() {
    for (const GoalData::Pointer& goal : GoalData::List(openGoals))
        if (GoalTargets::isAlreadyDone(*goal))
            checkGoalCompletion(goal->type(), goal->key(), goal->goalInfo.steps);
}

bool Goal::isGoalFightType(const GoalData& goal) {
    return goal.type() == GoalType::startBattle || goal.type() == GoalType::winBattle;
}

bool Goal::willGoalTutorialShow() {
    return playerLevel() <= lastGuidedLevel;
}

// --- guidance ---

void Goal::loadGoalAssistence(GoalData::Pointer goal) {
    removeGoalAssistence(true);
    finalGoal = guidedGoal = std::move(goal);
    if (Node* hud = hudNode()) {
        goalAnimation = GoalAnimation::create();
        hud->addChild(goalAnimation.get(), guidanceZ);
    }
    restartGuidance();
}

void Goal::guideTo(GoalType type, std::string key, int guidance) {
    loadGoalAssistence(GoalData::create(type, std::move(key), guidance));
}

void Goal::removeGoalAssistence(bool force) {
    const auto endsWithoutForce = [](int guidance) {
        return guidance == 0 || (guidance > 0 && !willGoalTutorialShow());
    };
    if (!force && !(guidedGoal && endsWithoutForce(guidedGoal->goalInfo.guidance))) return;
    // After a goal that the player chose himself, the tutorial continues.
    if (!force && !guidedCandidates.empty() && !guidesTutorialGoal()) {
        finalGoal = nullptr;
        return findAllGoal();
    }
    finalGoal = guidedGoal = nullptr;
    guidanceStep = GuidanceStep::none;
    if (!IslandRecords::islandSceneReady) return;
    // While a dragon or an egg is being placed, the island's arrow marks a place for it, so it stays.
    const GameApplication& application = *GameApplication::sharedApplication();
    if (application.arrowTarget && application.gameState == IslandMode::normal)
        PlacedNode::callSubClassFunction(PlacedNode::Call::removeGoalArrow, *application.arrowTarget);
    if (goalAnimation) goalAnimation->removeFromParent();
    goalAnimation = nullptr;
    // If the player has turned away from a goal in the list, draws attention to the list again.
    if (!force) showQuestAnimation();
}

void Goal::goalFullStep() {
    if (guidedGoal && guidanceStep == GuidanceStep::none) showStep(GoalTargets::currentStep(*guidedGoal));
}

// The tutorial hides the goal list, so it skips goals whose requirement the player has sold or can't afford.
GoalData::Pointer Goal::tutorialGoal() const {
    const auto found = std::ranges::find_if(guidedCandidates, [](const GoalData::Pointer& goal) {
        const GoalData::Pointer task = GoalTargets::firstTaskOf(goal);
        return !task || GoalTargets::canBuy(*task);
    });
    return found == guidedCandidates.end() ? nullptr : *found;
}

bool Goal::guidesTutorialGoal() const {
    return std::ranges::find(guidedCandidates, finalGoal) != guidedCandidates.end();
}

bool Goal::leadsToBattle() const {
    return guidesTutorialGoal() && isGoalFightType(*guidedGoal);
}

bool Goal::asksForBattle(int battleId) const {
    return guidedGoal && isGoalFightType(*guidedGoal) && guidedGoal->keyNumber() >= battleId;
}

bool Goal::asksForTournament(int serial) const {
    return guides(GoalType::winTournament) && guidedGoal->keyNumber() == serial;
}

void Goal::restartGuidance() {
    if (!guidedGoal) return;
    if (guidesTutorialGoal()) {
        const GoalData::Pointer next = tutorialGoal();
        if (!next) return findAllGoal();
        if (next != finalGoal) return loadGoalAssistence(next);
    }
    // Without a goal that asks for it, a dragon sold before it was placed isn't bought again.
    if (finalGoal->goalInfo.goal_id == 0 && finalGoal->type() == GoalType::placeDragon &&
        !GoalTargets::isInNursery(finalGoal->keyNumber()))
        return removeGoalAssistence(false);
    guidedGoal = nextTaskOf(finalGoal);
    guidanceStep = GuidanceStep::none;
    goalFullStep();
}

void Goal::showWayAgain() {
    if (goalAnimation) goalAnimation->moveViewAgain();
    restartGuidance();
}

// Continues towards the goal after each event. Guidance without a goal ends when its target is reached.
void Goal::continueGuidance(GoalType reported, const std::string& key) {
    if (finalGoal && finalGoal->goalInfo.goal_id == 0 && finalGoal->type() == reported &&
        finalGoal->key() == key)
        removeGoalAssistence(false);
    else
        restartGuidance();
}

void Goal::setAnimation() {
    if (goalAnimation) goalAnimation->setAnimation();
}

void Goal::showStep(GuidanceStep step) {
    guidanceStep = step;
    setAnimation();
}

// --- the button of the goal list ---

void Goal::loadGoalListBtn() {
    if (!goalListButton) {
        goalListButton = GoalListButton::create();
        HudColumns::add(HudPlace::goals, goalListButton.get());
    }
    goalListButton->setVisible(guidedCandidates.empty());
}

void Goal::showQuestAnimation() {
    if (goalListButton)
        goalListButton->showFigure(guidedCandidates.empty() && playerLevel() >= firstLevelWithFigure);
}

void Goal::hideQuestAnimation() {
    if (goalListButton) goalListButton->showFigure(false);
}

Vec2 Goal::getGoalListPosition() const {
    return goalListButton ? goalListButton->toWorld(goalListButton->middle()) : Vec2{};
}
