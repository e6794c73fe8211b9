// The rules of feeding, evolving and selling one of the player's dragons, without a screen. Each step is one transaction
// and makes its reports to goals, daily tasks, battle pass and piggy bank.
#pragma once

#include <optional>

#include "game/data/ResourceList.h"

class ProductData;

namespace DragonCare {

// What a dragon needs in order to rise.
enum class Step {
    levelUp,
    evolution,  // it has the last level of its tier
    none,       // the same in its highest tier, below the maximum
    maxLevel
};
Step nextStep(const ProductData& dragon);
// Whether guidance may lead to its next step. Who lacks food is led on to it; who lacks the gems for an evolution is not.
bool canRise(const ProductData& dragon);
int maxLevel(const ProductData& dragon);  // of its kind's highest tier

struct LevelPrice {
    int food = 0, coins = 0;
    ResourceList list() const;
};
LevelPrice levelUpPrice(const ProductData& dragon);
// At the price that the player was shown. False, and nothing is shown or taken, when it can't rise that way or he can't pay.
bool levelUp(ProductData& dragon, const LevelPrice& price);

struct Strength {
    int maxLevel = 0, power = 0, health = 0, attack = 0, defence = 0;
};
struct Evolution {
    int gems = 0;
    Strength before, after;
    ResourceList price() const;
};
std::optional<Evolution> nextEvolution(const ProductData& dragon);  // none without a next tier
// The next tier and the next level. False as for levelUp.
bool evolve(ProductData& dragon);

struct Refund {
    int food = 0, gems = 0;
    ResourceList list() const;  // without gems when there are none
};
Refund refund(const ProductData& dragon);
// Takes it out of its habitat, the teams and the save. The caller keeps the record alive meanwhile.
bool sell(const ProductData& dragon);

}  // namespace DragonCare
