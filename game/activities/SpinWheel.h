// Panel 114, the reward wheel: one spin for watching a video, then it closes. The prize is determined when
// the panel opens and paid when the video ends; the wheel only animates the result.
#pragma once

#include "game/activities/BoardPanel.h"

class SpinWheel : public BoardPanel {
public:
    static SpinWheel* create() { return make<SpinWheel>(); }
    bool init() override;

private:
    void loadWheel();
    void btnCallBack();
    void startSpin();
    void playSoundEffect(float);
    void callAfterSpin();
    void showPrizeLarge(const Prize& prize);

    WeakPtr<Sprite> wheel;
    WeakPtr<ImageItem> spinButton;
    int selectedSegment = 0;
    bool isSpinning = false;
    float lastBeepRotation = 0;
};
