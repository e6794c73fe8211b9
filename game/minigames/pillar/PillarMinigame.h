// A pyramid of pillars above the clouds, with an enemy on each. The boss floats beside the last one, which
// has the treasure.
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
