// The HUD's button for the goal list. While nothing is guided, a little dragon draws attention to it; a tap on
// the dragon presses the button.
#pragma once

#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"
#include "game/ui/ProductBody.h"

class GoalListButton : public ImageItem {
public:
    static GoalListButton* create() { return make<GoalListButton>(); }
    bool init() override;
    bool isHit(Vec2 world) const override;

    void showFigure(bool shown) { questFigure->setVisible(shown); }

private:
    void loadQuestAnimation();
    void loadGoalListBtnCallBack();

    WeakPtr<ProductBody> questFigure;
};
