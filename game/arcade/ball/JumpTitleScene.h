// The ball game's title screen with the chosen ball. A tap starts a run.
#pragma once

#include "game/arcade/ball/BallScreen.h"

class JumpTitleScene : public BallScreen {
public:
    static JumpTitleScene* create() { return make<JumpTitleScene>(); }
    bool init() override;

private:
    void loadLogo();
    void loadBall();
    void onTouchEnded(Touch*, Event*) override { startRun(); }
};
