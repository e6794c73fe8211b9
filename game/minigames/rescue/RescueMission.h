// Through a dungeon to a caged dragon. The enemies stand in ever higher columns, and the view moves on as these are
// cleared. Opening the cage wins, whoever else is left.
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
    void afterWonFight() override;
    void moveViewTo(float leftColumn);
    float showPlayerDeathAnimation() override;
    void storeWin() override;

    WeakPtr<Node> walls;
    std::vector<WeakPtr<Node>> cageParts;
};
