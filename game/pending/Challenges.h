// Challenges and tournaments, not built yet.
#pragma once

#include "engine/scene/Node.h"

class ChallengeData {
public:
    static void restoreChallenge() {}
};

class Challenge {
public:
    static void addRewardValueIndex(int /*event*/, engine::Node* /*parent*/, engine::Vec2 /*place*/) {}
};
