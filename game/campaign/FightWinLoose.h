// The result screen of every battle. The fight adds it to the HUD at z 5; when it closes it takes the fight with it.
#pragma once

#include "game/ui/StorePanel.h"

class FightScene;

class FightWinLoose : public StorePanel {
public:
    static FightWinLoose* create(FightScene* /*scene*/, bool /*won*/) { return nullptr; }  // follows
};
