// The HUD's button of the goal list. A little dragon beside it calls attention to it while nothing is guided.
#pragma once

#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

class GoalListButton : public ImageItem {
public:
    static GoalListButton* create() { return make<GoalListButton>(); }
    bool init() override;

    void showFigure(bool shown) { questFigure->setVisible(shown); }

private:
    void loadQuestAnimation();
    void loadGoalListBtnCallBack();

    WeakPtr<Node> questFigure;
};
