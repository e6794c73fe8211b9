// The rules of the merge grid: sixteen cells, numbered row by row. Three items of the same age in a line or
// an L shape become one of the next age.
#pragma once

#include <array>
#include <optional>
#include <vector>

class MergeBoard {
public:
    static constexpr int side = 4, cells = side * side, stages = 4;
    enum class Age { egg, baby, adult, old };  // three old ones become an egg

    struct Item {
        Age age;
        int cell;
    };
    struct Merge {
        Age from, to;
        std::array<int, 3> cells;  // the new item is on the first of them
    };

    explicit MergeBoard(int stage = 1);

    const std::vector<Item>& items() const { return remaining; }
    bool isOccupied(int cell) const;
    bool isWon() const { return remaining.size() == 1; }
    // Moves an item from an occupied cell to a free one. Returns the resulting merge, if any.
    std::optional<Merge> move(int from, int to);

private:
    std::optional<Merge> mergeChecking(Age age);

    std::vector<Item> remaining;  // in the order in which they were added
};
