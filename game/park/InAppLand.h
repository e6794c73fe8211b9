// The offer island: from level 5 on it shows the pack or chest of the day in a cage, until the player has bought it. There
// is one at most.
#pragma once

#include "game/park/SeaIsland.h"

class InAppUnit;

class InAppLand : public SeaIsland {
public:
    static void restoreInAppIsland();  // shows it when it is due
    static InAppLand* first();         // null while there is none
    // Notes the purchase of its day and takes the island away. It belongs among the writes of that purchase.
    static void resetInAppIslandInfo();
    // The cage with the unit's dragon, or with gems, on a node that has the island's picture.
    static Sprite* addCage(Node& island, const InAppUnit& unit);

    bool init(InAppUnit* offered);
    void loadTimeProgressBar();  // lets the offer end after 24 hours; at present it runs without
    void callSubFunction(Call code) override;
    void removeFromParentAndCleanup(bool cleanup) override;

private:
    void loadInAppInfo();
    void tapped() override;

    InAppUnit* unit = nullptr;
    std::string date, weekday;  // of the offer: an island may be left open overnight
};
