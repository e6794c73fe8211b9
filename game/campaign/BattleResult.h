// How a battle ended, and all that a victory writes to the save. It knows no screen; FightWinLoose shows it.
#pragma once

#include <functional>

#include "game/data/MapData.h"
#include "game/data/ResourceList.h"

struct BattleResult {
    BattleType mode() const { return mapData->mapInfo.battleType(); }
    bool paysVIPBonus() const { return mode() != BattleType::Campaign2; }

    // Stores a victory whole or not at all: the progress of its mode, the level, the count of victories, the dragon that
    // it frees or wins, and the reward as an UnclaimedReward. Once for a battle. `more` writes what belongs to it.
    bool storeVictory(const std::function<void()>& more = {});
    // Of a fight challenge, won or lost.
    void updateChallenge9Data() const;

    MapData::Pointer mapData;  // with the battle selected
    bool isWon = false;
    bool isTimeUp = false;  // the countdown of the waves ran out
    ResourceList reward{};  // with the VIP bonus if one is paid; empty after a defeat
    std::function<void(bool won)> storeBossResult{};  // of a fight challenge

    // Known once the victory is stored.
    int rescuedKind = 0;          // waits in the RewardQueue; 0 none
    bool winsTournament = false;  // its prize dragon waits there, and the reward is paid already
};
