// "Rescue Mission": shows the dragon in a cage of the campaign map and names the battle that frees it.
#pragma once

#include <functional>

#include "game/ui/PopUpWindow.h"

class RescuePopUp : public PopUpWindow {
public:
    // `fight` starts the current battle of the map.
    static RescuePopUp* create(int kind, int battleId, std::function<void()> fight) {
        return make<RescuePopUp>(kind, battleId, std::move(fight));
    }
    static RescuePopUp* sharedManager() { return findOpen<RescuePopUp>(); }
    bool init(int kind, int battleId, std::function<void()> fight);

private:
    void loadMessage(int kind, int battleId);
    void loadDragon(int kind);
    void loadFightButton(std::function<void()> fight);
    void loadRescueInfo(int battleId);
};
