// Shows the kind and amount of a reward of the pass. Display only.
#pragma once

#include "game/battlepass/PassParts.h"

class RoyalPassLockCellInfo : public PassPopUp {
public:
    static RoyalPassLockCellInfo* create(const PassReward& reward, PassTrack track) {
        return make<RoyalPassLockCellInfo>(reward, track);
    }
    bool init(const PassReward& reward, PassTrack track);
};
