// After the ball's death: six seconds in which a video brings it back. It lies on the run that it revives or ends.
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
    void provideContentForViewAdd();
    void endOffer();

    WeakPtr<ImageItem> reviveButton;
    WeakPtr<ProgressBar> progressTimer;
};
