// The walls, fruits and enemies of the eat-and-grow arena. Places are points of a field of 3100 x 1730, from its lower left;
// the picture's recipe paints the fences where they stand here.
#pragma once

#include <array>

#include "engine/core/Geometry.h"

namespace ArenaRules {

inline constexpr int levels = 40, enemyCount = 4, fruitCount = 16;
inline constexpr float fightLine = 1100;
inline constexpr engine::Vec2 start{400, 720};

using Enemies = std::array<int, enemyCount>;
// From left to right; the rows count from 0.
const Enemies& arenaEnemyLevels(int row);
// What the player is told to reach: one more than he needs.
int levelTarget(const Enemies& enemies);

enum class Fruit { banana, apple, burger };
int pointsOf(Fruit fruit);
bool canEat(int age, Fruit fruit);
int ageAfter(int age, Fruit eaten);
Fruit drawFruit();
// By chance, but never without the banana and the apple that let the dragon grow up.
std::array<Fruit, fruitCount> drawGarden();

engine::Vec2 placeOfFruit(int slot);
engine::Vec2 placeOfEnemy(int index);
// Where a step ends. The dragon slides along a wall.
engine::Vec2 walk(engine::Vec2 from, engine::Vec2 step);

}  // namespace ArenaRules
