// Tower against tower: each floor of the enemy tower has a dragon, some also a guard. When the next fight
// begins, a cleared floor is removed and the player's own tower grows by one.
#pragma once

#include "game/minigames/duel/DuelGame.h"

class TowerMinigame : public DuelGame {
public:
    static TowerMinigame* create() { return make<TowerMinigame>(); }
    bool init() override;

private:
    Node* loadPlayerTower();
    void loadEnemyTower();
    void loadEnemyCell(int index);
    void loadTutorial();

    float prepareFight(int index) override;
    float showPlayerDeathAnimation() override { return tumbleHome(true); }
    void storeWin() override;
    void reportEnd() override;

    WeakPtr<Node> playerTop, enemyTop;  // the roofs
};
