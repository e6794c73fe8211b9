// The game's own video advertisement: ten seconds of one of our other games, used when no network has a
// video. Its close button appears at the end. The delegate is called then, and again when the panel has
// closed. Screens use it through RewardedVideo.h.
#pragma once

#include "engine/core/Delegate.h"
#include "engine/video/VideoPlayer.h"
#include "game/ads/AdDelegates.h"
#include "game/reporting/CrossPromoUnit.h"
#include "game/reporting/StoreCard.h"
#include "game/ui/ResumeAdPanel.h"
#include "game/ui/StorePanel.h"

class OwnAdPanel : public StorePanel, public ResumeAdPanelDelegate {
public:
    // Null when there is no game to promote.
    static OwnAdPanel* create(StoreCard::Style style = StoreCard::Style::card);
    bool init(StoreCard::Style style, const PromoEntry& entry);

    // Before the video's end, only pauses the countdown and the sound until a ResumeAdPanel is answered.
    void crossCallBack(MenuItem* sender) override;
    void resumeAdPanelCallBack(int tag, int button) override;
    void onClose() override;

    Delegate<OwnAdPanelDelegate> delegate;

private:
    void loadStoreCard();
    void loadAd();
    void loadVideoPlayer(int film, bool loop);
    void videoEventCallback(VideoPlayer::Event event);
    void loadTimerLabel();
    void showSecondsLeft();
    void countDownTime(float);
    void PlayNowCallBack() const;

    CrossPromoUnit promoUnit;
    std::string packageId;
    StoreCard::Style layoutStyle = StoreCard::Style::card;
    int secondsLeft = 10;
    bool isCompleted = false;
    int musicEffectId = 0;
    Size videoSize;
    WeakPtr<Node> videoFrame, timer;
    WeakPtr<VideoPlayer> videoPlayer;
    WeakPtr<Label> timerLabel;
    WeakPtr<StoreCard> storeCard;
};
