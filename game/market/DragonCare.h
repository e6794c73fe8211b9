// The rules for feeding, evolving and selling the player's dragons, without user interface. Each step is one
// transaction and reports to goals, daily tasks, battle pass and piggy bank.
#pragma once

#include <optional>

#include "game/data/ResourceList.h"

class ProductData;

namespace DragonCare {

enum class Step {
    levelUp,
    evolution,  // the dragon has reached the last level of its tier
    none,       // only with damaged data: there is no next tier, but the maximum level isn't reached
    maxLevel
};
Step nextStep(const ProductData& dragon);
// Whether guidance may point to the dragon's next step. True for a level-up even if the player lacks food,
// because he is then shown how to get some; false for an evolution that he can't pay.
bool canGuideToNextStep(const ProductData& dragon);
int maxLevel(const ProductData& dragon);  // the last level of the kind's highest tier

struct LevelPrice {
    int food = 0, coins = 0;
    ResourceList list() const;
};
LevelPrice levelUpPrice(const ProductData& dragon);
// Pays the price that the player was shown and raises the level by one. Returns false, without a change or a
// message, when the next step isn't a level-up or the player can't pay.
bool levelUp(ProductData& dragon, const LevelPrice& price);

struct Strength {
    int levelCap = 0, power = 0, health = 0, attack = 0, defence = 0;
};
struct Evolution {
    int gems = 0;
    Strength before, after;
    ResourceList price() const;
};
std::optional<Evolution> nextEvolution(const ProductData& dragon);  // empty when there is no next tier
// Pays for the next tier and raises tier and level by one. Returns false, without a change or a message, when
// the next step isn't an evolution or the player can't pay.
bool evolve(ProductData& dragon);

struct Refund {
    int food = 0, gems = 0;
    ResourceList list() const;  // omits gems when there are none
};
Refund refund(const ProductData& dragon);
// Grants the refund and removes the dragon from its habitat, the teams and the save. The caller must keep the
// record alive during the call.
bool sell(const ProductData& dragon);

}  // namespace DragonCare
