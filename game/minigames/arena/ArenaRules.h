// The walls, fruits and enemies of the eat-and-grow arena. Positions are points of a 3100 x 1730 field, from
// its lower left. The background picture's recipe must draw the fences in the same places.
#pragma once

#include <array>

#include "engine/core/Geometry.h"

namespace ArenaRules {

inline constexpr int levels = 40, enemyCount = 4, fruitCount = 16;
inline constexpr float fightLine = 1100;  // the fight begins when the dragon's x exceeds this
inline constexpr engine::Vec2 start{400, 720};

using Enemies = std::array<int, enemyCount>;
// The enemies' levels from left to right. `row` starts at 0.
const Enemies& arenaEnemyLevels(int row);
// The target shown to the player: one level more than necessary.
int levelTarget(const Enemies& enemies);

enum class Fruit { banana, apple, burger };
int pointsOf(Fruit fruit);  // the number of levels that the dragon gains by eating it
bool canEat(int age, Fruit fruit);
int ageAfter(int age, Fruit eaten);
Fruit randomFruit();
// Chooses all fruits at random, but always with a banana and an apple, which the dragon needs to grow up.
std::array<Fruit, fruitCount> randomGarden();

engine::Vec2 placeOfFruit(int slot);
engine::Vec2 placeOfEnemy(int index);
// The position after a step; the dragon slides along walls.
engine::Vec2 walk(engine::Vec2 from, engine::Vec2 step);

}  // namespace ArenaRules
