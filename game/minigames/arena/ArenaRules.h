// The walls, fruits and enemies of the eat-and-grow arena. Positions are points of a 3100 x 1730 field, from
// its lower left. The picture part `evolution-park` in tools/pictures must draw the walls in the same places.
#pragma once

#include <array>

#include "engine/core/Geometry.h"

namespace ArenaRules {

inline constexpr int arenaLevelCount = 40, enemyCount = 4, fruitCount = 16;
inline constexpr float fightLine = 1100;  // the fight begins when the dragon's x exceeds this
inline constexpr engine::Vec2 start{400, 720};

using Enemies = std::array<int, enemyCount>;
// The levels of the four enemies of an arena level, from left to right. `row` is the arena level minus 1.
const Enemies& arenaEnemyLevels(int row);
// The target shown to the player: the sum of the enemies' levels plus 1, though the sum is enough to win.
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
