// Explains a reward of the track. Changes nothing.
#pragma once

#include "game/battlepass/PassParts.h"

class RoyalPassLockCellInfo : public PassPopUp {
public:
    static RoyalPassLockCellInfo* create(const PassReward& reward, PassTrack track) {
        return make<RoyalPassLockCellInfo>(reward, track);
    }
    bool init(const PassReward& reward, PassTrack track);
};
