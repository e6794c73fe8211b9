// The bridge game: drag all bricks from the tray into the gap, then let the dragon cross.
#pragma once

#include "game/minigames/bridge/PatternBrickBtn.h"
#include "game/minigames/bridge/PatternBridge.h"
#include "game/minigames/frame/Minigame.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/ProductBody.h"

class DesignCanvas;

class BridgeCross : public Minigame {
public:
    static BridgeCross* create() { return make<BridgeCross>(); }
    bool init() override;

private:
    void loadBtnPattern(const BridgeCrossGameLevel& level);  // adds the tray
    void loadPlayer(int ageLevel, Vec2 place, int sequence);
    void loadHint(const BridgeCrossGameLevel& level);

    bool fingerDown(Vec2 place) override;
    void fingerMoved(Vec2 place) override;
    void fingerUp(Vec2 place) override;
    void fingerLost() override;
    void spendBrick();
    void loadGoBtn();

    void checkGameOver();  // lets the dragon try the bridge
    void walkTo(Vec2 place);
    void fall();
    void evolveAnimation();

    bool startsYoung = false;
    WeakPtr<DesignCanvas> canvas;
    WeakPtr<PatternBridge> patternBridge;
    WeakPtr<Node> player;  // moved instead of `body`, whose animation stops its actions each time it repeats
    WeakPtr<ProductBody> body;
    WeakPtr<Node> holder;  // the tray with the brick cards
    WeakPtr<Node> playButton;
    std::vector<WeakPtr<PatternBrickBtn>> brickButtons;  // only those with bricks left
    WeakPtr<PatternBrickBtn> draggedFrom;
    WeakPtr<PatternBrick> draggedBrick;
};
