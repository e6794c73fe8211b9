// A season of the battle pass: the levels and goals from the packaged file, with the player's progress.
#pragma once

#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "game/battlepass/PassGoalType.h"

enum class PassTrack { premium, free };

struct PassReward {
    enum Type { none = -1, coins = 1, food = 2, gems = 3, jigsawPieces = 4, boardPieces = 5, dragon = 6 };

    bool isResource() const { return type >= coins && type <= gems; }  // then `type` is the resource's id
    int amount() const { return type == dragon ? 1 : value; }

    int type = none;
    int value = 0;  // the amount, or the dragon's kind
    bool isClaimed = false;
};

struct RoyalPassData {
    PassReward& reward(PassTrack track) { return track == PassTrack::premium ? premiumReward : freeReward; }
    const PassReward& reward(PassTrack track) const {
        return track == PassTrack::premium ? premiumReward : freeReward;
    }

    int level = 0;
    std::string levelName;
    int passValue = 0;  // total pass coins needed to reach this level
    PassReward premiumReward, freeReward;
};

struct RoyalPassGoalData {
    bool isComplete() const { return goalProgress >= goalStep; }

    int goalId = 0;
    PassGoalType goalType{};
    std::string goalTitle;
    int goalProduct = 0;  // the only dragon element that counts; 0 when all count
    int goalStep = 0;     // the required number or amount
    int rewardValue = 0;  // in pass coins
    int goalProgress = 0;
    bool isClaimed = false, isDaily = false;
};

struct RoyalPassSeason {
    // Missing values become 0 or empty; invalid entries are logged and skipped. Levels and goals are sorted
    // by number.
    static RoyalPassSeason read(const engine::Value& file);

    // The index of the first level that isn't reached with these coins, or of the last level when all are
    // reached; -1 without levels.
    int levelInProgress(int coins) const;
    // The progress from the previous level to this one, 0 to 100.
    float percentTowards(int index, int coins) const;
    int getTotalReward(int type) const;  // total amount in the premium track

    int rewardProductId = 0;  // the season's own dragon
    std::vector<RoyalPassData> royalPassData;
    std::vector<RoyalPassGoalData> dailyGoalData, weeklyGoalData;
};
