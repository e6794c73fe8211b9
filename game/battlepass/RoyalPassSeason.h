// A season of the battle pass: its levels and goals as the packaged file has them, with how far the player has come.
#pragma once

#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "game/battlepass/PassGoalType.h"

enum class PassTrack { premium, free };

struct PassReward {
    enum Type { none = -1, coins = 1, food = 2, gems = 3, jigsawPieces = 4, boardPieces = 5, dragon = 6 };

    bool isResource() const { return type >= coins && type <= gems; }  // its type is the resource's id then
    int amount() const { return type == dragon ? 1 : value; }

    int type = none;
    int value = 0;  // how much, or the dragon's kind
    bool isClaimed = false;
};

struct RoyalPassData {
    PassReward& reward(PassTrack track) { return track == PassTrack::premium ? premiumReward : freeReward; }
    const PassReward& reward(PassTrack track) const {
        return track == PassTrack::premium ? premiumReward : freeReward;
    }

    int level = 0;
    std::string levelName;
    int passValue = 0;  // the pass coins that reach it, counted from the season's start
    PassReward premiumReward, freeReward;
};

struct RoyalPassGoalData {
    bool isComplete() const { return goalProgress >= goalStep; }

    int goalId = 0;
    PassGoalType goalType{};
    std::string goalTitle;
    int goalProduct = 0;  // the element that alone counts
    int goalStep = 0;     // so often, or so much
    int rewardValue = 0;  // pass coins
    int goalProgress = 0;
    bool isClaimed = false, isDaily = false;
};

struct RoyalPassSeason {
    // What the file lacks is 0 or empty; what makes no sense is logged and left out.
    // Levels and goals are put in the order of their numbers.
    static RoyalPassSeason read(const engine::Value& file);

    // The index of the first level that these coins don't reach, else of the last one; -1 without levels.
    int levelInProgress(int coins) const;
    // How far they have come from the level before to this one, 0 to 100.
    float percentTowards(int index, int coins) const;
    int getTotalReward(int type) const;  // of the premium track

    int rewardProductId = 0;  // the season's own dragon
    std::vector<RoyalPassData> royalPassData;
    std::vector<RoyalPassGoalData> dailyGoalData, weeklyGoalData;
};
