#include "game/minigames/minesweeper/MineField.h"

#include <algorithm>
#include <numeric>

#include "engine/core/Random.h"

MineField::MineField(int side, const std::vector<int>& mines) : width(side), field(side * side) {
    for (const int cell : mines) field[cell].isMine = true;
}

MineField MineField::deal(MineLevel level) {
    const int count = level.side * level.side;
    std::vector<int> order(count);
    std::iota(order.begin(), order.end(), 0);
    for (int i = 0; i < level.mines; ++i) std::swap(order[i], order[engine::Random::between(i, count - 1)]);
    order.resize(level.mines);
    return {level.side, order};
}

std::vector<int> MineField::neighboursOf(int cell) const {
    std::vector<int> neighbours;
    const int column = cell / width, row = cell % width;
    for (int i = std::max(column - 1, 0); i <= std::min(column + 1, width - 1); ++i)
        for (int j = std::max(row - 1, 0); j <= std::min(row + 1, width - 1); ++j)
            if (i != column || j != row) neighbours.push_back(i * width + j);
    return neighbours;
}

int MineField::minesAround(int cell) const {
    return static_cast<int>(
        std::ranges::count_if(neighboursOf(cell), [this](int other) { return field[other].isMine; }));
}

int MineField::revealedCount() const {
    return static_cast<int>(std::ranges::count(field, true, &Cell::revealed));
}

int MineField::safeCount() const {
    return static_cast<int>(std::ranges::count(field, false, &Cell::isMine));
}

bool MineField::open(int cell) {
    if (revealedCount() == 0) clearAround(cell);
    if (field[cell].isMine) return false;
    revealBlock(cell);
    return true;
}

void MineField::clearAround(int cell) {
    std::vector<int> cleared = neighboursOf(cell), others;
    cleared.push_back(cell);
    for (int i = 0; i < std::ssize(field); ++i)
        if (!field[i].isMine && std::ranges::count(cleared, i) == 0) others.push_back(i);
    for (const int mine : cleared) {
        if (!field[mine].isMine) continue;
        const auto other = others.begin() + engine::Random::between(0, static_cast<int>(others.size()) - 1);
        std::swap(field[mine].isMine, field[*other].isMine);
        others.erase(other);
    }
}

void MineField::revealBlock(int cell) {
    if (field[cell].revealed) return;
    field[cell].revealed = true;
    field[cell].flagged = false;
    if (minesAround(cell) == 0)
        for (const int neighbour : neighboursOf(cell)) revealBlock(neighbour);
}
