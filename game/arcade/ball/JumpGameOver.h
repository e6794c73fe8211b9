// The end of a run in the ball game: pays the run's coins as gems and shows the score. After a good run,
// or the third one without a reward, it offers a reward. A tap starts the next run.
#pragma once

#include "game/arcade/ball/BallScreen.h"
#include "game/campaign/JumpChestPopUp.h"

class RewardBar;

class JumpGameOver : public BallScreen, public JumpChestPopUpDelegate {
public:
    static JumpGameOver* create() { return make<JumpGameOver>(); }
    bool init() override;

    void JumpChestPopUpDelegateCallBack(const std::vector<ChestPrize>& paid) override;
    // Pays the run's coins again for a video. Currently not used by any button.
    void menuDoubleCallback();

private:
    struct Layout;

    void payRun();
    static bool canShowBoxReward();  // also counts the runs since the last reward
    static int nextPopUp();
    void loadPopUp(int kind);
    void setButtonsEnabled(bool enabled);  // for the next run, the shop and closing the game
    void loadScores(const Layout& layout);
    void loadBoxes();
    void boxOpened(const ChestPrize& prize, Vec2 world);
    void updatedPlayTouchActived();  // lets a tap start the next run
    void onTouchEnded(Touch*, Event*) override;

    int coinsToDouble = 0;
    bool playTapEnabled = false, boxOpenedOnce = false;
    WeakPtr<RewardBar> gemBar;
    WeakPtr<ChestBoxRow> boxes;
    WeakPtr<Node> shopButton, tapToPlayLabel, tapToOpenLabel;
};
