// The result of a battle, and all changes to the save after a victory. Independent of the display;
// FightWinLoose shows it.
#pragma once

#include <functional>

#include "game/data/MapData.h"
#include "game/data/ResourceList.h"

struct BattleResult {
    BattleType mode() const { return mapData->mapInfo.battleType(); }
    bool paysVIPBonus() const { return mode() != BattleType::Campaign2; }

    // Stores a victory in one transaction: the progress of its mode, the level, the victory count, a rescued
    // or won dragon, and the reward as an UnclaimedReward. Call it once per battle. `more` adds further
    // writes.
    bool storeVictory(const std::function<void()>& more = {});
    // Stores the result of a fight challenge, won or lost.
    void updateChallenge9Data() const;

    MapData::Pointer mapData;  // its selected battle is the one fought
    bool isWon = false;
    bool isTimeUp = false;                            // lost because the countdown of a wave ended
    ResourceList reward{};                            // including any VIP bonus; empty after a defeat
    std::function<void(bool won)> storeBossResult{};  // called only for fight challenges

    // Valid after storeVictory.
    int rescuedKind = 0;          // kind of the rescued dragon, now in the RewardQueue; 0 if none
    bool winsTournament = false;  // the prize dragon is in the RewardQueue, and the reward is already paid
};
