#include "game/minigames/arena/ArenaRules.h"

#include <numeric>

#include "engine/core/Random.h"
#include "game/minigames/frame/Minigame.h"

namespace ArenaRules {
namespace {

constexpr Enemies enemyLevels[arenaLevelCount] = {
    {1, 1, 1, 1},    {1, 1, 1, 2},     {1, 2, 2, 2},     {2, 3, 1, 2},     {2, 3, 4, 5},     {2, 2, 2, 2},
    {2, 2, 2, 3},    {2, 3, 3, 3},     {3, 3, 3, 3},     {3, 3, 3, 4},     {3, 4, 4, 4},     {4, 4, 5, 5},
    {4, 4, 4, 5},    {5, 5, 5, 5},     {5, 5, 5, 5},     {6, 5, 6, 5},     {6, 5, 6, 7},     {6, 7, 8, 9},
    {6, 6, 6, 6},    {6, 7, 6, 6},     {7, 7, 7, 8},     {7, 8, 9, 9},     {8, 9, 8, 7},     {8, 9, 10, 11},
    {9, 10, 11, 12}, {11, 11, 11, 11}, {12, 12, 12, 12}, {12, 13, 14, 15}, {16, 17, 18, 20}, {20, 20, 20, 20},
    {9, 18, 12, 27}, {10, 15, 20, 25}, {8, 16, 24, 32},  {12, 18, 24, 30}, {5, 9, 15, 31},   {7, 3, 1, 17},
    {8, 11, 14, 21}, {10, 15, 20, 20}, {10, 20, 25, 30}, {5, 10, 25, 45}};

// The areas where the dragon can walk. The corridor leads through the gate and overlaps the garden.
constexpr Rect garden{60, 30, 920, 1330}, corridor{900, 290, 2100, 380};
constexpr Vec2 firstFruit{110, 1440}, fruitStep{260, -430}, firstEnemy{1450, 470};
constexpr int fruitsInRow = 4, fruitKinds = 3;
constexpr float enemyDistance = 470;

bool isFree(Vec2 place) {
    return garden.contains(place) || corridor.contains(place);
}

}  // namespace

const Enemies& arenaEnemyLevels(int row) {
    return enemyLevels[row];
}

int levelTarget(const Enemies& enemies) {
    return std::accumulate(enemies.begin(), enemies.end(), 1);
}

int pointsOf(Fruit fruit) {
    return fruit == Fruit::banana ? 1 : fruit == Fruit::apple ? 3 : 5;
}

bool canEat(int age, Fruit fruit) {
    return fruit == Fruit::banana || age >= (fruit == Fruit::apple ? DragonAge::adult : DragonAge::legendary);
}

int ageAfter(int age, Fruit eaten) {
    return std::max(age, eaten == Fruit::banana ? DragonAge::adult : DragonAge::legendary);
}

Fruit randomFruit() {
    return static_cast<Fruit>(Random::system() % fruitKinds);
}

std::array<Fruit, fruitCount> randomGarden() {
    std::array<Fruit, fruitCount> fruits{};
    do std::ranges::generate(fruits, randomFruit);
    while (std::ranges::count(fruits, Fruit::banana) == 0 || std::ranges::count(fruits, Fruit::apple) == 0);
    return fruits;
}

Vec2 placeOfFruit(int slot) {
    const int column = slot % fruitsInRow, row = slot / fruitsInRow;
    return firstFruit + Vec2{fruitStep.x * static_cast<float>(column), fruitStep.y * static_cast<float>(row)};
}

Vec2 placeOfEnemy(int index) {
    return firstEnemy + Vec2{enemyDistance * static_cast<float>(index), 0};
}

Vec2 walk(Vec2 from, Vec2 step) {
    for (const Vec2 part : {Vec2{step.x, 0}, Vec2{0, step.y}})
        if (isFree(from + part)) from += part;
    return from;
}

}  // namespace ArenaRules
