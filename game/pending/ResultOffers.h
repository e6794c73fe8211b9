// The videos, boards and interstitials that the result screen offers after a victory. Not built yet.
#pragma once

#include "engine/scene/Node.h"

class FightWinLoose;

class ResultOffers : public engine::Node {
public:
    static ResultOffers* create(FightWinLoose&) { return engine::make<ResultOffers>(); }
    void loadAdWachBtn() {}
    void loadAdWatchBtn2() {}
    void loadAdsStatus() {}
    // Both end in the screen's claimDoubled.
    void showVideoAdsBattleCampaign() {}
    void showVideoAdsBattleCampaign2() {}
};
