// The editor of the player's name and avatar, not built yet.
#pragma once

#include <functional>

#include "game/Panels.h"

class EditNamePanel {
public:
    // `saved` is called when the player has confirmed them.
    static void loadPanel(const std::function<void()>& /*saved*/) { loadStorePanel(Panel::editName); }
};
