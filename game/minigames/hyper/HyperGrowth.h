// How the dragon of the brawl grows by what it eats.
#pragma once

struct HyperGrowth {
    static constexpr int pointsPerLevel = 10;

    int level = 1, points = 1;

    int pointsInLevel() const { return points - (level - 1) * pointsPerLevel; }
    bool canEat(int enemyLevel) const { return enemyLevel <= level; }
    // True when it brought a level. One meal brings one at most; the surplus counts towards the next.
    bool eat(int enemyLevel) {
        points += enemyLevel;
        if (points < level * pointsPerLevel) return false;
        ++level;
        return true;
    }
};
