// The player fights through a dungeon to a caged dragon. The columns of enemies become higher, and the view
// scrolls as they are cleared. Opening the cage wins, even if enemies are left.
#pragma once

#include "game/minigames/duel/DuelGame.h"

class RescueMission : public DuelGame {
public:
    static RescueMission* create() { return make<RescueMission>(); }
    bool init() override;

private:
    void loadBG();
    void loadContents();
    Node* addPlatform(Vec2 place);
    void loadCage(Vec2 place);
    void showTutorial();

    void removeEnemy(int index) override;
    void showRemainingEnemies() override;
    void moveViewTo(float leftColumn);  // `leftColumn`: x of the first visible column
    float showPlayerDeathAnimation() override;
    void storeWin() override;

    WeakPtr<Node> walls;
    std::vector<WeakPtr<Node>> cageParts;
};
