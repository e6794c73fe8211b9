// The map of the tower: the page of seven levels that holds the player's present one, played from the top down.
// TowerOblivion opens it.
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
