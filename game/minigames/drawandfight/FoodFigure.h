// The levels of draw and fight, and which foods of a level's figure a line takes. Places count from the figure's middle.
#pragma once

#include <optional>
#include <vector>

#include "engine/core/Geometry.h"

struct DrawAndFightLevel {
    int rows, columns, enemyPower, enemyKind;
    bool isFrame = false;  // one column more, and between top and bottom only the outer and the middle one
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
    const std::vector<int>& line() const {
        return touched;
    }  // the foods that the finger took, in their order
    bool isTaken(int food) const { return taken[food]; }
    int takenCount() const;

    // Adds the free food at this place to the line.
    std::optional<int> take(engine::Vec2 place);
    // Takes those that an upright or level stretch of the line has jumped over.
    void takeCrossed();
    void clearLine();

private:
    engine::Rect boxOf(int food) const;

    std::vector<engine::Vec2> foods;
    std::vector<bool> taken;
    std::vector<int> touched;
    engine::Size extent;
};
