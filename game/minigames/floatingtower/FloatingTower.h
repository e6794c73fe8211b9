// Seven enemies on ten floating islands, placed at random for each match; the strongest is always on the
// highest. The dragon must be dragged to them.
#pragma once

#include "game/minigames/duel/DuelGame.h"

class FloatingTower : public DuelGame {
public:
    static FloatingTower* create() { return make<FloatingTower>(); }
    bool init() override;

    // Whether the boss blows the dragon down to its island at the start. Currently never.
    static bool getDropAnimationEnabled() { return false; }

    // Adds six empty islands as decoration. Currently unused.
    void loadEnimyPosition();
    // Whether cleared islands are removed like the floors of a tower. Currently always false.
    bool collapses = false;

private:
    Node* addTile(Vec2 place, int z, float size);
    void loadEnemyTower();
    void loadEnemy(Node& tile, bool isBoss);

    float prepareFight(int index) override;
    float showPlayerDeathAnimation() override { return tumbleHome(false); }
    void storeWin() override;
};
