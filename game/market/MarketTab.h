// What the market's tabs have in common beyond a shop: the place of the list between title and tab buttons, the goal that
// leads the player here, and reports. The market makes a tab when it is chosen and removes it at the next choice.
#pragma once

#include "game/ui/ShopPanel.h"

class MarketTab : public ShopPanel {
public:
    // The types of the goals that are reached here.
    enum GoalType { buildHabitat = 1001, buyDragon = 1003, buildFarm = 31, buyOffer = 1017 };

    bool init() override;

protected:
    struct Traits {
        const char* name;  // for reports
        int goalType;      // the goal of buying one of these
        int guidanceStep;  // while its card has the arrow
    };
    explicit MarketTab(const Traits& traits) : traits(traits) {}

    virtual void listWares() = 0;
    // Closes the market and lets the player choose the place on the island, where he pays.
    static void startPlacing(int gameState, int kind);

private:
    void guide();

    const Traits traits;
};
