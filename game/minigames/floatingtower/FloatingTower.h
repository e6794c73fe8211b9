// Seven enemies on ten floating islands, dealt anew for each match; the strongest always has the highest. The dragon must
// be dragged there.
#pragma once

#include "game/minigames/duel/DuelGame.h"

class FloatingTower : public DuelGame {
public:
    static FloatingTower* create() { return make<FloatingTower>(); }
    bool init() override;

    // The opening in which the boss blows the dragon down to its island.
    static bool getDropAnimationEnabled() { return false; }

    // A stair of six empty islands, as scenery. No level has it so far.
    void loadEnimyPosition();
    // Cleared islands crumble like the floors of a tower. No level has this either.
    bool collapses = false;

private:
    Node* addTile(Vec2 place, int z, float size);
    void loadEnemyTower();
    void loadEnemy(Node& tile, bool isBoss);

    float prepareFight(int index) override;
    float showPlayerDeathAnimation() override { return tumbleHome(false); }
    void storeWin() override;
};
