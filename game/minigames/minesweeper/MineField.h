// The rules of the minesweeper. Cells are numbered column * side + row, from the top left.
#pragma once

#include <vector>

struct MineLevel {
    int side, mines;
};
inline constexpr MineLevel mineLevels[] = {{6, 1}, {6, 2}, {6, 3}, {7, 5}, {8, 7}, {9, 10}};

class MineField {
public:
    struct Cell {
        bool isMine = false, revealed = false, flagged = false;
    };

    MineField() = default;
    MineField(int side, const std::vector<int>& mines);
    static MineField deal(MineLevel level);  // places the mines at random

    int side() const { return width; }
    const std::vector<Cell>& cells() const { return field; }
    int minesAround(int cell) const;
    int revealedCount() const;
    int safeCount() const;
    bool isWon() const { return revealedCount() == safeCount(); }

    void toggleFlag(int cell) { field[cell].flagged = !field[cell].flagged; }
    // Opens a cell, and its neighbours if none of them is a mine. False if the cell is a mine. The first cell and its
    // neighbours are always safe, so that the player needn't guess afterwards.
    bool open(int cell);

private:
    std::vector<int> neighboursOf(int cell) const;
    void revealBlock(int cell);
    void clearAround(int cell);  // moves the mines on and around the cell to random free ones

    int width = 0;
    std::vector<Cell> field;
};
