// Offers a video that revives the ball, for six seconds after its destruction. The panel is a child of the
// run's scene, and continues or ends the run.
#pragma once

#include "game/arcade/ball/BallScreen.h"

class RevivePanel : public BallScreen {
public:
    static RevivePanel* create() { return make<RevivePanel>(); }
    bool init() override;

private:
    void loadProgressTimer();
    void loadSkipButton();
    void viewAnAd();
    void provideContentForViewAdd();  // revives the ball
    void endOffer();

    WeakPtr<ImageItem> reviveButton;
    WeakPtr<ProgressBar> progressTimer;
};
