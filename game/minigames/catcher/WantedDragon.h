// The dragon catcher: the finger moves a wizard's net to wild dragons. Each one caught raises the wizard's
// level by one; touching a stronger dragon loses the game. The game's level is the number of dragons to
// catch.
#pragma once

#include "game/minigames/frame/Minigame.h"
#include "game/minigames/frame/RankedDragon.h"

class WantedDragon : public Minigame {
public:
    static WantedDragon* create() { return make<WantedDragon>(); }
    bool init() override;
    bool needsFinger() const override { return netActive && !isDecided(); }

private:
    int wizardLevel() const { return caughtCount + 1; }

    void loadCandidates();
    void loadValley();
    void loadWizard();
    void loadNet();
    void loadButton();
    void scrollLevel();  // starts the game
    void loadDragon(float);
    void warnOfStronger();  // updates the hint and colours the rings of stronger dragons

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
    WeakPtr<Label> wizardLevelLabel, targetLabel, limitLabel;
    std::vector<WeakPtr<RankedDragon>> dragons;  // those not caught yet
};
