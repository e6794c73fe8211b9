// A pyramid of pillars above the clouds: one for the player, one with the treasure, and the others with an
// enemy each. The boss floats beside or above the treasure.
#pragma once

#include "game/minigames/duel/DuelGame.h"

class PillarMinigame : public DuelGame {
public:
    static PillarMinigame* create() { return make<PillarMinigame>(); }
    bool init() override;

private:
    void loadContents();
    void loadCloudBand();
    Node* addPillar(std::string_view picture, Vec2 top, int z);
    void loadEnemy(Node& pillar);
    void loadBoss(Node& pillar);
    void showTutorial();

    void removeEnemy(int index) override;
    float showPlayerDeathAnimation() override;
    void storeWin() override;
};
