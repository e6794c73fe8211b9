// Offers on the result screen after a victory: a video that doubles the reward, a video for extra gems, the
// board of key chests or the reward chest, and an interstitial for players without an offer. A child of the
// screen, hidden once the reward is claimed.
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

    void loadAdWachBtn();    // for the first campaign and the tournaments
    void loadAdWatchBtn2();  // for the second campaign
    void loadAdsStatus();    // shows an interstitial if `adsType` requires one now

    // Both call the screen's claimDoubled, even if the video is closed early.
    void showVideoAdsBattleCampaign();
    void showVideoAdsBattleCampaign2();

    // Stores the reward of an offer, replacing that of the previous one. Returns a function that pays it
    // once.
    std::function<void()> awaitReward(std::function<void()> reward);
    // Two alternatives that are currently not used: a video that starts automatically, and a rewarded
    // interstitial.
    void showVideoAds();
    void provideContentForRWInt(const std::string& tag) override;

private:
    void payAwaitedReward();
    void openAfterVictory(std::function<void()> openChests) const;
    bool offerKeyChestBoard(PGBoard::CallFrom callFrom);
    void loadExtraGemsButton();
    void loadCountdownRing();
    void offerNoThanks();
    void adButtonCallBack();
    void payExtraGems(bool claimsToo);
    void showDoubleVideo(const char* source, const char* event);

    WeakPtr<FightWinLoose> screen;
    std::function<void()> awaitedReward;
    WeakPtr<Node> adMenu;  // contains the button for extra gems and its countdown ring
};
