// The ball game's first screen: the chosen ball on its hill. A tap starts a run.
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
