// The offer island: from level 5 on it shows the dragon or gems of the day's offer in a cage until the player
// buys it. There is at most one.
#pragma once

#include "game/park/SeaIsland.h"

class InAppUnit;

class InAppLand : public SeaIsland {
public:
    static void restoreInAppIsland();  // shows the island if an offer is due
    static InAppLand* first();         // null while there is none
    // Records the day's purchase and removes the island. Call it in the purchase's transaction.
    static void resetInAppIslandInfo();
    // Adds a cage with the unit's dragon, or with gems, to a node that shows the island's picture.
    static Sprite* addCage(Node& island, const InAppUnit& unit);

    bool init(InAppUnit* offered);
    void loadTimeProgressBar();  // limits the offer to 24 hours; currently not used
    void callSubFunction(Call code) override;
    void removeFromParentAndCleanup(bool cleanup) override;

private:
    void loadInAppInfo();
    void tapped() override;

    InAppUnit* unit = nullptr;
    std::string date, weekday;  // the offer's day, because the game may run past midnight
};
