// The brawl: the dragon follows the finger through waves of other dragons, eats those that aren't stronger,
// and must reach a certain level. Touching a stronger one loses the game.
#pragma once

#include "engine/scene/ProgressBar.h"
#include "game/minigames/frame/Minigame.h"
#include "game/minigames/frame/RankedDragon.h"
#include "game/minigames/hyper/HyperGrowth.h"

class HyperEvolution : public Minigame {
public:
    static HyperEvolution* create() { return make<HyperEvolution>(); }
    bool init() override;
    bool needsFinger() const override { return !isDecided(); }

private:
    struct Enemy {
        WeakPtr<RankedDragon> dragon;
        float speed;  // in points per second, positive to the right
    };

    void loadInitialLand();
    void loadGoal();
    void showGrowth();
    void loadDragon();
    void loadEnemy(float);  // adds a wave of enemies
    void addEnemy(int numberInWave, float direction);
    void loadTutorial();

    bool fingerDown(Vec2 place) override;
    void fingerMoved(Vec2 place) override;
    void fingerUp(Vec2) override { fingerLost(); }
    void fingerLost() override;

    void fixedUpdate(float seconds);
    void updateInitialLand(float seconds);
    void moveEnemies(float seconds);
    void dragonCollision();
    void eat(RankedDragon& enemy);
    void showScratchAnimation(Vec2 place);
    void showEvolveAnimation();

    HyperGrowth growth;
    int targetLevel = 0;
    WeakPtr<RankedDragon> dragon;
    WeakPtr<Node> land, waves, tapMarker, tutorialLabel;
    float landWidth = 0;  // the background repeats after this distance
    WeakPtr<ProgressBar> growthBar;
    std::vector<WeakPtr<Node>> clouds;
    std::vector<Enemy> enemies;
};
