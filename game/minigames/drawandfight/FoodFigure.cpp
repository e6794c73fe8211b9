#include "game/minigames/drawandfight/FoodFigure.h"

using engine::Rect;
using engine::Vec2;

FoodFigure::FoodFigure(const DrawAndFightLevel& level) {
    const int columns = level.columns + (level.isFrame ? 1 : 0);
    extent = {static_cast<float>(columns) * (foodSize + columnGap) - columnGap,
              static_cast<float>(level.rows) * foodSize};
    const Vec2 first{(foodSize - extent.width) / 2, (extent.height - foodSize) / 2};
    for (int row = 0; row < level.rows; ++row)
        for (int column = 0; column < columns; ++column) {
            const bool isOnFrame = row == 0 || row == level.rows - 1 || column % (level.columns / 2) == 0;
            if (!level.isFrame || isOnFrame)
                foods.push_back(first + Vec2{static_cast<float>(column) * (foodSize + columnGap),
                                             static_cast<float>(-row) * foodSize});
        }
    clearLine();
}

Rect FoodFigure::boxOf(int food) const {
    return {foods[food].x - foodSize / 2, foods[food].y - foodSize / 2, foodSize, foodSize};
}

int FoodFigure::takenCount() const {
    return static_cast<int>(std::count(taken.begin(), taken.end(), true));
}

std::optional<int> FoodFigure::take(Vec2 place) {
    for (int food = 0; food < std::ssize(foods); ++food) {
        if (taken[food] || !boxOf(food).contains(place)) continue;
        taken[food] = true;
        touched.push_back(food);
        return food;
    }
    return {};
}

void FoodFigure::takeCrossed() {
    for (size_t i = 1; i < touched.size(); ++i) {
        const Vec2 from = foods[touched[i - 1]], to = foods[touched[i]];
        if (from.x != to.x && from.y != to.y) continue;
        const Rect stretch{std::min(from.x, to.x), std::min(from.y, to.y), std::abs(to.x - from.x),
                           std::abs(to.y - from.y)};
        for (int food = 0; food < std::ssize(foods); ++food)
            if (boxOf(food).intersects(stretch)) taken[food] = true;
    }
}

void FoodFigure::clearLine() {
    taken.assign(foods.size(), false);
    touched.clear();
}
