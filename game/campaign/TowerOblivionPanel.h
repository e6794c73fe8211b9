// The map of the tower: a page of seven levels with the player's current one, played from top to bottom.
// Opened by TowerOblivion.
#pragma once

#include "game/campaign/BattleMap.h"

class TowerOblivionPanel : public BattleMap {
public:
    static TowerOblivionPanel* create() { return make<TowerOblivionPanel>(); }
    bool init() override;

private:
    void loadBattles();
    void addLevel(int level, Vec2 place);
    void addCurrentLevel(int level, Vec2 place);
    void battleCallBack(int level);
};
