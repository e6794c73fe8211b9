// Shows a claimable reward of the pass. The player can take it, or watch a video to double coins and food.
#pragma once

#include "game/battlepass/PassParts.h"

class RoyalPassClaim : public PassPopUp {
public:
    // Null when the season has no such level.
    static RoyalPassClaim* create(int index, PassTrack track) { return make<RoyalPassClaim>(index, track); }
    bool init(int index, PassTrack track);

private:
    void loadButtons(DesignCanvas& window);
    void doubleClaimCallBack();
    void claim(bool doubled);

    int levelIndex = 0;
    PassTrack rewardTrack = PassTrack::free;
    PassReward reward;
    WeakPtr<DesignCanvas> buttons;
    WeakPtr<Label> amountLabel;
};
