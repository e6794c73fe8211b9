// The levels of draw and fight, and the rules for collecting foods with a line. The foods of a level form a
// figure; positions are relative to its centre.
#pragma once

#include <optional>
#include <vector>

#include "engine/core/Geometry.h"

struct DrawAndFightLevel {
    int rows, columns, enemyPower, enemyKind;
    bool isFrame = false;  // one more column; inner rows have only the outer and middle columns
};
inline constexpr DrawAndFightLevel drawAndFightLevels[] = {
    {2, 2, 3, 2865},        {2, 4, 6, 2819},        {4, 2, 7, 5900},   {4, 4, 15, 2856},
    {4, 6, 18, 2317, true}, {6, 4, 21, 2406},       {4, 6, 22, 2856},  {8, 4, 23, 2844, true},
    {6, 6, 25, 2338, true}, {8, 6, 28, 2821, true}, {10, 4, 30, 2869}, {10, 6, 33, 2821, true},
    {6, 6, 35, 2406},       {10, 6, 50, 2869},      {10, 8, 75, 2317}};

class FoodFigure {
public:
    static constexpr float foodSize = 36, columnGap = 15;

    FoodFigure() = default;
    explicit FoodFigure(const DrawAndFightLevel& level);

    const std::vector<engine::Vec2>& places() const { return foods; }
    engine::Size size() const { return extent; }
    const std::vector<int>& line() const { return touched; }  // the foods touched by the finger, in order
    bool isTaken(int food) const { return taken[food]; }
    int takenCount() const;

    // Adds the uncollected food at this position to the line. Returns its index; empty when there is none.
    std::optional<int> take(engine::Vec2 place);
    // Also collects the foods that a horizontal or vertical part of the line has skipped.
    void takeCrossed();
    void clearLine();

private:
    engine::Rect boxOf(int food) const;

    std::vector<engine::Vec2> foods;
    std::vector<bool> taken;
    std::vector<int> touched;
    engine::Size extent;
};
