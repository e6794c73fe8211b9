// The end of a run of the ball game. It pays the run's coins as gems and shows the score; after a good run, and after every
// third, it offers a reward. A tap starts the next run.
#pragma once

#include "game/arcade/ball/BallScreen.h"
#include "game/campaign/JumpChestPopUp.h"

class RewardBar;

class JumpGameOver : public BallScreen, public JumpChestPopUpDelegate {
public:
    static JumpGameOver* create() { return make<JumpGameOver>(); }
    bool init() override;

    void JumpChestPopUpDelegateCallBack(const std::vector<ChestPrize>& paid) override;
    // A video pays the coins of the run once more. No button offers it at present.
    void menuDoubleCallback();

private:
    struct Layout;

    void bookRun();
    static bool canShowBoxReward();
    static int takePopUpTurn();
    void loadPopUp(int kind);
    void setWaysOn(bool open);  // to the next run, to the shop and out

    void loadScores(const Layout& layout);
    void loadBoxes();
    void boxOpened(const ChestPrize& prize, Vec2 world);
    void updatedPlayTouchActived();
    void onTouchEnded(Touch*, Event*) override;

    int coinsToDouble = 0;
    bool playTapEnabled = false, boxOpenedOnce = false;
    WeakPtr<RewardBar> gemBar;
    WeakPtr<ChestBoxRow> boxes;
    WeakPtr<Node> shopButton, tapToPlayLabel, tapToOpenLabel;
};
