#include "game/minigames/mergegrid/MergeBoard.h"

#include <algorithm>
#include <cstdlib>

namespace {

// The cells of the items in each stage. Stage 1 has three eggs, and each later stage adds two dragons of the
// next age: babies, adults, old ones.
constexpr int mergeLevelLayouts[MergeBoard::stages][9] = {
    {0, 6, 9}, {0, 7, 8, 6, 14}, {1, 6, 13, 2, 11, 4, 15}, {2, 8, 10, 4, 15, 3, 6, 5, 14}};
constexpr int eggs = 3, ofLaterAge = 2, ages = 4;

bool belongTogether(std::array<int, 3> cells) {
    std::ranges::sort(cells);
    const auto [a, b, c] = cells;
    constexpr int side = MergeBoard::side;
    const int rows = c / side - a / side, step = b % side - a % side;
    const auto [left, right] = std::minmax({a % side, b % side, c % side});
    const bool isLShape = rows == 1 && right - left == 1;
    const bool isLine = b - a == c - b && step == c % side - b % side && std::abs(step) <= 1;
    return isLShape || isLine;
}

}  // namespace

MergeBoard::MergeBoard(int stage) {
    for (int i = 0; i < eggs + ofLaterAge * (stage - 1); ++i)
        remaining.push_back(
            {static_cast<Age>(i < eggs ? 0 : 1 + (i - eggs) / ofLaterAge), mergeLevelLayouts[stage - 1][i]});
}

bool MergeBoard::isOccupied(int cell) const {
    return std::ranges::find(remaining, cell, &Item::cell) != remaining.end();
}

std::optional<MergeBoard::Merge> MergeBoard::move(int from, int to) {
    Item& item = *std::ranges::find(remaining, from, &Item::cell);
    item.cell = to;
    return mergeChecking(item.age);
}

std::optional<MergeBoard::Merge> MergeBoard::mergeChecking(Age age) {
    std::vector<int> group;
    for (const Item& item : remaining)
        if (item.age == age) group.push_back(item.cell);
    if (group.size() != 3) return {};
    const Merge merge{
        age, static_cast<Age>((static_cast<int>(age) + 1) % ages), {group[0], group[1], group[2]}};
    if (!belongTogether(merge.cells)) return {};
    std::erase_if(remaining, [age](const Item& item) { return item.age == age; });
    remaining.push_back({merge.to, merge.cells[0]});
    return merge;
}
