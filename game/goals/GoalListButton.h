// The HUD's button for the goal list. While nothing is guided, a little dragon draws attention to it.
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
