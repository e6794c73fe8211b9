// Panel 38, the lucky gifts: the reel stops at the prize already paid, the prize drops into a gift box, and
// the player may double it for a video.
#pragma once

#include "game/activities/BoardPanel.h"
#include "game/activities/LuckyGifts.h"
#include "game/activities/RewardDoubleClaimPanel.h"

class LuckyGiftsPanel : public BoardPanel, public LuckyGifts, public RewardDoubleClaimDelegate {
public:
    enum class CallFrom { unknown, hud, activities, ballJumpEnd };  // for the reports

    static void loadLuckyGiftsPanel(CallFrom from);
    static LuckyGiftsPanel* create() { return make<LuckyGiftsPanel>(); }
    bool init() override;
    void onClose() override;

    void RewardDoubleClaimDelegateCallBack() override;

private:
    void loadSpinBoard();
    void loadSpinButton();
    void updatedSpinButton();
    void showVideoState(float = 0);  // greys out the video button while no video is ready

    void tapped(Spin kind);
    void startSpin(Spin kind);
    void turnReel(float seconds);
    void stopSpin();
    void openChestBox();
    void showPrizeOverBox();
    void offerDoubleClaim();
    static std::string eventName(std::string_view moment);

    static inline CallFrom callFrom = CallFrom::unknown;

    bool isSpinning = false;
    int prizeIndex = 0, spinSound = 0;
    float reelDistance = 0, reelSeconds = 0, reelElapsed = 0;  // of the current spin

    WeakPtr<DesignCanvas> board, buttons, paidButtons;
    WeakPtr<Node> reel;
    WeakPtr<Sprite> chest, prize;
    WeakPtr<ImageItem> freeButton, gemButton, videoButton;
    WeakPtr<Label> priceLabel;
    WeakPtr<CountdownLabel> clock;
};
