// A speech bubble of the older battle tutorial, whose steps 1 to 7 are stored under tutorialStepKey. New
// players skip these steps. Any tap closes the bubble and points to the next place.
#pragma once

#include "game/ui/FighterAnimation.h"
#include "game/ui/StorePanel.h"

class ShowGoal : public StorePanel, public FighterAnimationHolder {
public:
    static ShowGoal* create(int step, int animation = talking) { return make<ShowGoal>(step, animation); }
    bool init(int step, int animation);

    static bool isShowMessegeOk(int step);  // whether this step is due
    static bool isGoalComplete();

    void loadOkButton();  // currently not used
    void setDragonAnimation(FighterAnimation* figure) override { figure->startNewAnimation(talking); }
    bool holdsFiguresAt(int) const override { return true; }

private:
    static constexpr int talking = 2;

    void onTouchEnded(Touch*, Event*) override;

    int goalStep = 0;
    WeakPtr<Node> stage;
};
