// The rules of the merge grid: sixteen cells, numbered row by row, on which three items of one age that stand in a line
// or in a corner of a square become one of the next age.
#pragma once

#include <array>
#include <optional>
#include <vector>

class MergeBoard {
public:
    static constexpr int side = 4, cells = side * side, stages = 4;
    enum class Age { egg, baby, adult, old };  // three old ones leave an egg

    struct Item {
        Age age;
        int cell;
    };
    struct Merge {
        Age from, to;
        std::array<int, 3> cells;  // the new item stands on the first
    };

    explicit MergeBoard(int stage = 1);

    const std::vector<Item>& items() const { return standing; }
    bool isOccupied(int cell) const;
    bool isWon() const { return standing.size() == 1; }
    // From an occupied to a free cell.
    std::optional<Merge> move(int from, int to);

private:
    std::optional<Merge> mergeChecking(Age age);

    std::vector<Item> standing;  // the longest on the board first
};
