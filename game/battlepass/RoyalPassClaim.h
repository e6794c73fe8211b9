// Shows a reward of the track that is due, and lets the player take it, or coins and food twice over for a video.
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
    PassTrack ownTrack = PassTrack::free;
    PassReward reward;
    WeakPtr<DesignCanvas> buttons;
    WeakPtr<Label> amountLabel;
};
