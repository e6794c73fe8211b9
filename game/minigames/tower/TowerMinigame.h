// Tower against tower. Every floor of the enemy's holds a dragon, some a guard too. A cleared floor is torn down when the
// next fight begins, and the player's own tower grows by one.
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

    WeakPtr<Node> playerTop, enemyTop;
};
