// The dragon catcher: the finger leads a wizard's net to wild dragons. Each one caught makes him a level stronger; one
// above his level loses the game. The level's number says how many he must catch.
#pragma once

#include "game/minigames/frame/Minigame.h"
#include "game/minigames/frame/RankedDragon.h"

class WantedDragon : public Minigame {
public:
    static WantedDragon* create() { return make<WantedDragon>(); }
    bool init() override;

private:
    int wizardLevel() const { return caughtCount + 1; }

    void loadCandidates();
    void loadValley();
    void loadWizard();
    void loadNet();
    void loadButton();
    void scrollLevel();
    void loadDragon(float);
    void warnOfStronger();  // by the colour of their rings

    bool fingerDown(Vec2) override { return true; }
    void fingerMoved(Vec2 place) override;
    void fixedUpdate(float);
    void stretchRope();
    void collisionDetection();
    void entangle(RankedDragon& dragon);
    void catchDragon(RankedDragon& dragon);

    std::vector<int> candidates;
    int target = 1, caughtCount = 0;
    bool netActive = false, catching = false;
    WeakPtr<Node> valley, cloud, wizard, net, rope, startButton, tutorial;
    WeakPtr<Label> wizardLevelLabel, targetLabel;
    std::vector<WeakPtr<RankedDragon>> dragons;  // the free ones
};
