// The player's goals: the whole game reports progress here, and one goal at a time guides the player with the
// wizard's speech and an arrow. Exists for the whole run; its display is on the HUD.
//
// On the island the arrow depends on what the player is doing (GoalTargets::currentStep). A screen on the way
// to a goal controls the guidance and draws the arrow while it is open; afterwards the island does again:
//
//     if (goals->guides(GoalType::buyDragon)) goals->showStep(GuidanceStep::buyDragon);
#pragma once

#include <set>
#include <string>
#include <string_view>

#include "engine/core/Geometry.h"
#include "engine/core/Ref.h"
#include "game/goals/GoalData.h"
#include "game/goals/GuidanceStep.h"

class GoalAnimation;
class GoalListButton;

class Goal {
public:
    static Goal* sharedManager();

    // --- progress ---
    // Call it for each event: advances the first open goal of this type and key. Once the island exists, call
    // it only on the engine thread.
    static void checkGoalCompletion(GoalType type, const std::string& key, int amount = 1,
                                    bool announce = true);
    // Reads the progress from the save, fills the lists of goals and restarts the guidance.
    void findAllGoal();
    // Completes the goals that were already reached when they were added to the game, because no event will
    // report them any more.
    void completeGoalsAlreadyDone();
    // For the start-up worker: only reads the goals; the engine thread fills the lists later.
    static void loadAllGoalsFromThread();
    static bool isGoalFightType(const GoalData& goal);
    static bool willGoalTutorialShow();  // only for low player levels
    // Translates a title or speech of the goal and inserts the names that it refers to.
    static std::string getStringForGoal(const GoalData& goal, std::string_view text);

    // --- guidance ---
    bool guides(GoalType type) const { return guidedGoal && guidedGoal->type() == type; }
    bool leadsToBattle() const;  // whether the tutorial's next task is a battle
    // Whether the guided goal requires this campaign battle or a later one.
    bool asksForBattle(int battleId) const;
    bool asksForTournament(int serial) const;
    // Starts the guidance to a goal, or first to something that it requires.
    void loadGoalAssistence(GoalData::Pointer goal);
    // Guides to something that isn't a goal: a habitat for a dragon without one, or the idle reward.
    void guideTo(GoalType type, std::string key, int guidance = 0);
    // Without `force`, goals of the tutorial stay guided.
    void removeGoalAssistence(bool force);
    void goalFullStep();               // if no step is set, determines and shows the one for the island
    void restartGuidance();            // determines the current task and its step again
    void showWayAgain();               // like restartGuidance, but also moves the camera to the target
    void setAnimation();               // shows guidanceStep
    void showStep(GuidanceStep step);  // sets guidanceStep and shows it

    // --- the button of the goal list and its little dragon ---
    void showQuestAnimation();
    void hideQuestAnimation();
    engine::Vec2 getGoalListPosition() const;  // in world points

    // Sorted by the designers' order. findAllGoal changes these lists, so iterate over a copy when reporting.
    GoalData::List allGoals, openGoals, reachedGoals;
    GoalData::List guidedCandidates;  // open tutorial goals that the player's level allows
    // The current task on the way to a goal; null without guidance.
    GoalData::Pointer guidedGoal;
    GuidanceStep guidanceStep = GuidanceStep::none;
    std::set<int> spokenGoals;  // ids; the wizard speaks only once for each goal

private:
    void loadAllGoals();
    void loadGoalListBtn();
    void advance(GoalType type, const std::string& key, int amount, bool announce);
    void continueGuidance(GoalType reported, const std::string& key);
    GoalData::Pointer tutorialGoal() const;  // the first tutorial goal that can be reached now, or null
    bool guidesTutorialGoal() const;

    GoalData::Pointer finalGoal;  // the goal that the guided task belongs to
    engine::WeakPtr<GoalAnimation> goalAnimation;
    engine::WeakPtr<GoalListButton> goalListButton;
    int timesOpened = 0;  // identifies the opened save that the records were read from
};
