// The player's goals: the whole game reports its progress here, and one goal at a time leads him with the wizard's speech
// and an arrow. Lives for the run; what it shows stands on the HUD.
//
// On the island the arrow follows from what the player does there (GoalTargets::presentStep). A screen that leads on takes
// the guidance for as long as it is open, and has it given back when it leaves the HUD:
//
//     if (goals->guides(GoalType::buyDragon)) goals->showStep(GuidanceStep::buyDragon);  // and draws its pointer
#pragma once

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
    // Advances the first open goal of that type and key. Engine thread only once the island is there.
    static void checkGoalCompletion(GoalType type, const std::string& key, int amount = 1,
                                    bool announce = true);
    // Reads the progress from the save, sorts the lists and starts the guidance anew.
    void findAllGoal();
    // For the start-up worker, before the island is there: reads the goals, and leaves the sorting to the engine thread.
    static void loadAllGoalsFromThread();
    static bool isGoalFightType(const GoalData& goal);
    static bool willGoalTutorialShow();  // the player's level is low enough
    // A title or speech of the goal in the player's language, with the names of what it is about.
    static std::string getStringForGoal(const GoalData& goal, std::string_view text);

    // --- guidance ---
    bool guides(GoalType type) const { return guidedGoal && guidedGoal->type() == type; }
    bool leadsToBattle() const;  // the tutorial's next task is one
    // Whether the guided goal asks for this battle of the campaign, or for one after it.
    bool asksForBattle(int battleId) const;
    bool asksForTournament(int serial) const;
    // Leads to a goal, and first to what it needs.
    void loadGoalAssistence(GoalData::Pointer goal);
    // Leads to something that is no goal: a habitat for a homeless dragon, the idle reward.
    void guideTo(GoalType type, std::string key, int guidance = 0);
    // Without force, a goal of the tutorial keeps its guidance.
    void removeGoalAssistence(bool force);
    void goalFullStep();               // unless a step is set: the one that the island asks for
    void restartGuidance();            // the same, whatever step is set, and towards what is needed now
    void showWayAgain();               // the view moves there too: the player has been elsewhere
    void setAnimation();               // shows guidanceStep
    void showStep(GuidanceStep step);  // sets it and shows it

    // --- the button of the goal list, and the little dragon that calls attention to it ---
    void showQuestAnimation();
    void hideQuestAnimation();
    engine::Vec2 getGoalListPosition() const;  // in the world

    // All in the designers' order. findAllGoal changes them: walk a copy while reporting.
    GoalData::List allGoals, openGoals, reachedGoals;
    GoalData::List guidedCandidates;  // the open goals of the tutorial that the player's level allows
    // The task of the moment on the way to a goal; null while nothing is guided.
    GoalData::Pointer guidedGoal;
    GuidanceStep guidanceStep = GuidanceStep::none;
    int speechGoalId = 0;  // the wizard speaks once for each goal

private:
    void loadAllGoals();
    void loadGoalListBtn();
    void advance(GoalType type, const std::string& key, int amount, bool announce);
    void leadOn(GoalType reported, const std::string& key);
    GoalData::Pointer lesson() const;  // the tutorial's first goal that can be reached now, or null
    bool guidesLesson() const;

    GoalData::Pointer aim;  // what the guided goal leads to
    engine::WeakPtr<GoalAnimation> goalAnimation;
    engine::WeakPtr<GoalListButton> goalListButton;
    int opening = 0;  // of the save that the records are from
};
