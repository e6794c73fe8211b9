// The rules of the duel games: the dragon beats only enemies with a lower level, which is then added to its
// own. An enemy keeps its index during the whole match.
#pragma once

#include <span>
#include <string_view>
#include <vector>

class DuelMatch {
public:
    struct Enemy {
        int kind = 0;
        int level = 0;
        int guardLevel = 0;  // level of a guard who must be beaten first; 0 when none is left
        bool beaten = false;
    };
    enum class Result { guardBeaten, beaten, lost };

    // "8,6,12&8,22": the dragon's level, then the enemies', a guard's after "&". `kinds` are used in turn.
    static DuelMatch read(std::string_view row, std::span<const int> kinds);

    Result fight(int index);
    bool isWon() const;
    int weakestEnemy() const;    // index; ignores guards and beaten enemies; the first if several are equal
    int strongestEnemy() const;  // like weakestEnemy

    int playerLevel = 0;
    std::vector<Enemy> enemies;
    bool endsWithLastEnemy = false;  // beating the last enemy wins, even if others are still alive
};
