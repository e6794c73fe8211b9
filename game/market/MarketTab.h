// What the market's tabs have in common beyond a shop: the place of the list between title and tab buttons, the goal that
// leads the player here, and reports. The market makes a tab when it is chosen and removes it at the next choice.
#pragma once

#include "game/goals/GoalType.h"
#include "game/goals/GuidanceStep.h"
#include "game/ui/ShopPanel.h"

class MarketTab : public ShopPanel {
public:
    bool init() override;

protected:
    struct Traits {
        const char* name;           // for reports
        GoalType goalType;          // the goal of buying one of these
        GuidanceStep guidanceStep;  // while its card has the arrow
    };
    explicit MarketTab(const Traits& traits) : traits(traits) {}

    virtual void listWares() = 0;
    virtual void loadList();
    void loadListBelow(float drop);  // from the upper edge, in points of the design
    // Closes the market and lets the player choose the place on the island, where he pays.
    static void startPlacing(int gameState, const Ware& ware);

    const Traits traits;

private:
    void guide();
};
