// Challenges and tournaments, not built yet.
#pragma once

#include <string>

#include "engine/scene/Node.h"

class ChallengeData {
public:
    static void restoreChallenge() {}
    static bool isBossBattle(const ChallengeData* /*challenge*/) { return false; }
    static std::string challengeImageName(const std::string& file, int /*challengeId*/,
                                          const std::string& fallbackFolder) {
        return fallbackFolder + file;
    }

    int challengeId = 0;
};

class Challenge {
public:
    static void addRewardValueIndex(int /*event*/, engine::Node* /*parent*/, engine::Vec2 /*place*/) {}
};
