// The growth of the dragon in the brawl: eating raises its level.
#pragma once

struct HyperGrowth {
    static constexpr int pointsPerLevel = 10;

    int level = 1, points = 1;

    int pointsInLevel() const { return points - (level - 1) * pointsPerLevel; }
    bool canEat(int enemyLevel) const { return enemyLevel <= level; }
    // Returns whether the meal raised the level, by one at most; the rest counts towards the next level.
    bool eat(int enemyLevel) {
        points += enemyLevel;
        if (points < level * pointsPerLevel) return false;
        ++level;
        return true;
    }
};
