// Draw and fight: draw a single line through berries. They merge and feed the dragon, which wins if the
// number of berries exceeds its enemy's power.
#pragma once

#include "game/minigames/drawandfight/FoodFigure.h"
#include "game/minigames/frame/Minigame.h"
#include "game/minigames/frame/RankedDragon.h"

namespace engine {
class DrawNode;
}

class DrawAndFight : public Minigame {
public:
    static DrawAndFight* create() { return make<DrawAndFight>(); }
    bool init() override;

private:
    void loadDragons(const DrawAndFightLevel& level);
    void dragonFood();  // adds the berries
    void loadHintHand();
    void removeTutorial();

    bool fingerDown(Vec2 place) override;
    void fingerMoved(Vec2 place) override;
    void fingerUp(Vec2) override;
    void fingerLost() override;
    bool takeFoodAt(Vec2 place);
    void removeLine();

    void createMergedFood();
    void dragonFeed();  // raises the dragon's level and decides the fight
    void startFight(RankedDragon& winner, RankedDragon& loser);

    FoodFigure figure;
    WeakPtr<Node> board, foodArea, tutorialLabel;
    WeakPtr<RankedDragon> dragon, enemy;
    WeakPtr<DrawNode> line;
    std::vector<WeakPtr<Sprite>> foods;
};
