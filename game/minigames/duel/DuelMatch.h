// The rules of the games in which a dragon swallows weaker enemies: it beats only a lower level, and adds that to its own.
// An enemy keeps its index for the whole match.
#pragma once

#include <span>
#include <string_view>
#include <vector>

class DuelMatch {
public:
    struct Enemy {
        int kind = 0;
        int level = 0;
        int extraLevel = 0;  // of a guard who must be beaten first; 0 when there is none, or no longer
        bool beaten = false;
    };
    enum class Result { guardBeaten, beaten, lost };

    // "8,6,12&8,22": the dragon's level, then the enemies', with a guard's behind "&". The enemies take the kinds in turn.
    static DuelMatch read(std::string_view row, std::span<const int> kinds);

    Result fight(int index);
    bool isWon() const;
    int weakestEnemy() const;    // of the living; the first among equals
    int strongestEnemy() const;  // likewise

    int playerLevel = 0;
    std::vector<Enemy> enemies;
    bool endsWithLastEnemy = false;  // whoever else still lives
};
