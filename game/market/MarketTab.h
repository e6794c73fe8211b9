// The base of the market's tabs: a shop with its list between title and tab buttons, a goal that leads to it,
// and analytics. The market creates a tab when it is selected and removes it when another one is.
#pragma once

#include "game/goals/GoalType.h"
#include "game/goals/GuidanceStep.h"
#include "game/ui/ShopPanel.h"

class MarketTab : public ShopPanel {
public:
    bool init() override;

protected:
    struct Traits {
        const char* name;           // for analytics
        GoalType goalType;          // the goal that is reached by buying here
        GuidanceStep guidanceStep;  // the step while an arrow points to the wanted card
    };
    explicit MarketTab(const Traits& traits) : traits(traits) {}

    virtual void listItems() = 0;
    virtual void loadList();
    void loadListBelow(float drop);  // distance below the upper edge, in design points
    // Closes the market and lets the player place the object on the island, where it is paid.
    static void startPlacing(int gameState, const ShopItem& item);

    const Traits traits;

private:
    void guide();
};
