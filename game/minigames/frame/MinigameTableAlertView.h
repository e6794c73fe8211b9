// Shows which level unlocks a game, and offers a video that unlocks it now.
#pragma once

#include <functional>

#include "game/ui/PopUpWindow.h"

class MinigameTableAlertView : public PopUpWindow {
public:
    static constexpr int hudZ = 5;

    static MinigameTableAlertView* create(int level, std::function<void()> unlock) {
        return make<MinigameTableAlertView>(level, std::move(unlock));
    }
    bool init(int level, std::function<void()> unlock);

    // Writes "Unlock Now" beside the video sign of the button's picture.
    static void addUnlockTitle(Node& button);
};
