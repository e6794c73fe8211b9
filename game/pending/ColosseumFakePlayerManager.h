// The tournaments of the colosseum, not built yet.
#pragma once

#include <string>
#include <vector>

#include "game/data/DBProductInfo.h"

class ColosseumFakePlayerManager {
public:
    static ColosseumFakePlayerManager* sharedManager() {
        static ColosseumFakePlayerManager manager;
        return &manager;
    }
    std::string getResourcesRewardAmount() const { return ""; }
    int getRunningTournamentIndex(int /*group*/) const { return 0; }
    int getCompletedStagesOfGroup(int /*group*/) const { return 0; }
    int getStageBackgroundForTournament(int /*serial*/) const { return 13; }
    bool isLastBattle(int /*group*/) const { return false; }
    int getCurrentElementId(int /*group*/) const { return 1; }
    void colosseumStageFinishOfGroup(int /*group*/) {}
    std::vector<DBProductInfo> getTurnamentOppList() const { return {}; }

    int currentGroup = 0, currentSerial = 1;
};
