// What the result screen offers after a victory: a video that doubles the reward, a video for extra gems, the key board or
// the reward chest, and the interstitial for those who got no offer. A child of the screen, hidden with its claim.
#pragma once

#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"
#include "game/activities/PGBoard.h"
#include "game/ads/AdDelegates.h"

class FightWinLoose;

class ResultOffers : public Node, public RWIntAdsDelegate {
public:
    static ResultOffers* create(FightWinLoose& screen) { return make<ResultOffers>(screen); }
    bool init(FightWinLoose& ofScreen);

    void loadAdWachBtn();    // of the first campaign and the tournaments
    void loadAdWatchBtn2();  // of the second campaign
    void loadAdsStatus();

    // Both end in the screen's claimDoubled, also when the video is closed early.
    void showVideoAdsBattleCampaign();
    void showVideoAdsBattleCampaign2();

    // Notes what the latest offer pays, and gives the call that pays it once.
    std::function<void()> awaitReward(std::function<void()> reward);
    // Two more ways to earn that, which the screen does without at present: a video that starts unasked, and a rewarded
    // interstitial.
    void showVideoAds();
    void provideContentForRWInt(const std::string& tag) override;

private:
    void payAwaitedReward();
    void openAfterVictory(std::function<void()> openChests) const;
    bool offerKeyBoard(PGBoard::CallFrom callFrom);
    void loadExtraGemsButton();
    void loadPatienceRing();
    void offerNoThanks();
    void adButtonCallBack();
    void payExtraGems(bool claimsToo);
    void showDoubleVideo(const char* source, const char* event);

    WeakPtr<FightWinLoose> screen;
    std::function<void()> awaitedReward;
    WeakPtr<Node> adMenu;  // holds the button for extra gems and its ring
};
