// The field of the eat-and-grow arena, several screens wide: a garden where the dragon eats and grows, and
// four enemies behind the gate, whose levels are subtracted from its own. Owned and controlled by
// DragonEvolutionMainNode.
#pragma once

#include <deque>
#include <functional>

#include "engine/scene/Sprite.h"
#include "game/minigames/arena/ArenaRules.h"
#include "game/minigames/frame/RankedDragon.h"

class DragonEvolution : public Node {
public:
    using Decided = std::function<void(bool won)>;
    static DragonEvolution* create(const ArenaRules::Enemies& levels, Decided decided) {
        return make<DragonEvolution>(levels, std::move(decided));
    }
    bool init(const ArenaRules::Enemies& levels, Decided decided);

    // Call it every frame: moves the dragon by `step`, in design points, and lets it eat. Has no effect once
    // the fight has begun.
    void steer(Vec2 step);
    int dragonLevel() const { return dragon->level(); }
    bool hasFightBegun() const { return combatStarted; }
    float gateY() const { return onField(ArenaRules::placeOfEnemy(0)).y; }

private:
    struct Slot {
        ArenaRules::Fruit kind{};
        WeakPtr<Sprite> fruit;  // null until a new fruit has grown
    };

    // Converts a position of ArenaRules into this node's points.
    Vec2 onField(Vec2 place) const { return place * zoom; }
    void loadDragon();
    void loadEnemyDragons(const ArenaRules::Enemies& levels);
    Sprite* loadFruit(int slot, ArenaRules::Fruit kind);
    void dimForbiddenFruits();

    void fruitCheck();
    void eat(int slot);
    void refuse();
    void fruitRespawn(float);
    void dragonEvolve(int age);
    void changeLevel(int change);

    void dragonCombat(size_t enemy, float approachSeconds);  // moves the dragon to this enemy
    void fight(size_t enemy);                                // compares the levels and shows the result
    void explosionAnimation(Vec2 foot);
    void enemyDragonAttackAnimation(Vec2 foot);

    float zoom = 1;  // screen points per point of ArenaRules
    Vec2 place = ArenaRules::start;
    WeakPtr<RankedDragon> dragon;
    WeakPtr<Sprite> eatBox;  // invisible; the dragon eats the fruits that it touches
    WeakPtr<Label> changeLabel;
    std::vector<WeakPtr<RankedDragon>> enemies;
    std::array<Slot, ArenaRules::fruitCount> slots;
    std::deque<int> respawnQueue;
    bool cannotEatShown = false, cannotEatTimerSet = false, combatStarted = false;
    Decided whenDecided;
};
